export { ArticuloScreen as default } from '@/features/aula/curso/screens/ArticuloScreen';
