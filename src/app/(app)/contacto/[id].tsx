/*
 * Opens ContactoDetailScreen by id, with empty text in place of a missing one.
 */
import { useLocalSearchParams } from 'expo-router';

import { ContactoDetailScreen } from '@/features/contactos/screens/ContactoDetailScreen';

export default function Contacto() {
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  return <ContactoDetailScreen id={id} />;
}
