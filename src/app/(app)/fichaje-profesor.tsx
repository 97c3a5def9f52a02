/*
 * Shows ProfesorFichaje on its own route and passes it nothing.
 */
import { ProfesorFichaje } from '@/features/fichaje/screens/ProfesorFichaje';

export default function FichajeProfesorRoute() {
  return <ProfesorFichaje />;
}
