export { WrongAppScreen as default } from '@/features/acceso/screens/WrongAppScreen';
