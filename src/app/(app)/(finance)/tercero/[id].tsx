import { useLocalSearchParams } from 'expo-router';

import { ContactoScreen } from '@/features/finanzas/terceros/screens/ContactoScreen';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

export default function Tercero() {
  const id = idDeEnlace(useLocalSearchParams().id);
  return <ContactoScreen id={id} />;
}
