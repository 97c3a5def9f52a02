/*
 * Shows KioskoFichaje inside the kiosk stack, without props.
 */
import { KioskoFichaje } from '@/features/kiosko/screens/KioskoFichaje';

export default function KioskoRoute() {
  return <KioskoFichaje />;
}
