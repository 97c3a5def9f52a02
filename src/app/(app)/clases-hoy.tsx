/*
 * Renders ClasesHoyScreen at its own address, outside the tabs.
 */
import { ClasesHoyScreen } from '@/features/gestion/screens/ClasesHoyScreen';

export default function ClasesHoy() {
  return <ClasesHoyScreen />;
}
