/*
 * Renders AutoescuelaHub for this tab and adds nothing around it.
 */
import { AutoescuelaHub } from '@/features/gestion/screens/AutoescuelaHub';

export default function Autoescuela() {
  return <AutoescuelaHub />;
}
