import { WrongAppScreen } from '@/features/acceso/screens/WrongAppScreen';

export default WrongAppScreen;
