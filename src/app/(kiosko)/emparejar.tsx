/*
 * Shows KioskoEmparejar inside the kiosk stack, without props.
 */
import { KioskoEmparejar } from '@/features/kiosko/screens/KioskoEmparejar';

export default function EmparejarRoute() {
  return <KioskoEmparejar />;
}
