export { TemaScreen as default } from '@/features/aula/screens/TemaScreen';
