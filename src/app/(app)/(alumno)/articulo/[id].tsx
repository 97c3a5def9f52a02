export { ArticuloScreen as default } from '@/features/aula/screens/ArticuloScreen';
