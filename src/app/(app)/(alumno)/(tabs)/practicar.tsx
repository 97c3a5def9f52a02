import { PracticarScreen } from '@/features/aula-tests/screens/PracticarScreen';

export default PracticarScreen;
