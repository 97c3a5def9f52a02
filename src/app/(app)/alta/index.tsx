export { AltaScreen as default } from '@/features/alta/screens/AltaScreen';
