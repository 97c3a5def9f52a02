export { CursoScreen as default } from '@/features/aula/curso/screens/CursoScreen';
