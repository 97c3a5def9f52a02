/*
 * Renders MiJornada on a route of its own, without props.
 */
import { MiJornada } from '@/features/jornada/screens/MiJornada';

export default function MiJornadaRoute() {
  return <MiJornada />;
}
