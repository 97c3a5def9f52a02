import { AgendaScreen } from '@/features/agenda/screens/AgendaScreen';

export default function Agenda() {
  return <AgendaScreen />;
}
