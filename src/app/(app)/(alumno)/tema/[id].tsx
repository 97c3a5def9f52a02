export { TemaScreen as default } from '@/features/aula/curso/screens/TemaScreen';
