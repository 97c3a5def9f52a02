/*
 * Shows AsistenciaDashboard as the tab's content, with no props.
 */
import { AsistenciaDashboard } from '@/features/asistencia/screens/AsistenciaDashboard';

export default function AsistenciaTab() {
  return <AsistenciaDashboard />;
}
