export { PagosScreen as default } from '@/features/gestion/screens/PagosScreen';
