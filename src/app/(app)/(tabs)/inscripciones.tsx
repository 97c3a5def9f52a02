/*
 * Renders InscripcionesScreen for the tab and reads no search params.
 */
import { InscripcionesScreen } from '@/features/gestion/screens/InscripcionesScreen';

export default function Inscripciones() {
  return <InscripcionesScreen />;
}
