/*
 * Renders RrhhHub as the tab's content, without props.
 */
import { RrhhHub } from '@/features/gestion/screens/RrhhHub';

export default function Rrhh() {
  return <RrhhHub />;
}
