export { PracticarScreen as default } from '@/features/aula/tests/screens/PracticarScreen';
