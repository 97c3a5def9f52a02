export { NominasScreen as default } from '@/features/gestion/screens/NominasScreen';
