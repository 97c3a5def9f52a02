/*
 * Renders FormacionHub as the tab and keeps no state here.
 */
import { FormacionHub } from '@/features/gestion/screens/FormacionHub';

export default function Formacion() {
  return <FormacionHub />;
}
