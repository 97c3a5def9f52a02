export { AprendeScreen as default } from '@/features/aula/curso/screens/AprendeScreen';
