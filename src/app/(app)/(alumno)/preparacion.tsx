import { PreparacionScreen } from '@/features/aula-plan/screens/PreparacionScreen';

export default PreparacionScreen;
