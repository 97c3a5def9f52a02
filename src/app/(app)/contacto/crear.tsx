/*
 * Opens ContactoCreate with an optional text from the link; a repeated param is ignored.
 */
import { useLocalSearchParams } from 'expo-router';

import { ContactoCreate } from '@/features/contactos/screens/ContactoCreate';

export default function CrearContactoScreen() {
  const { q } = useLocalSearchParams();
  return <ContactoCreate q={typeof q === 'string' ? q : undefined} />;
}
