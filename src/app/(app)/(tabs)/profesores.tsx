/*
 * Shows ProfesoresScreen as a tab, with nothing passed in.
 */
import { ProfesoresScreen } from '@/features/gestion/screens/ProfesoresScreen';

export default function Profesores() {
  return <ProfesoresScreen />;
}
