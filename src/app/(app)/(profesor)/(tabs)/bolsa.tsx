/*
 * Shows BolsaScreen as this tab's whole content and passes it nothing.
 */
import { BolsaScreen } from '@/features/bolsa/screens/BolsaScreen';

export default function BolsaTab() {
  return <BolsaScreen />;
}
