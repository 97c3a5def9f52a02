export { TeoriaScreen as default } from '@/features/aula/curso/screens/TeoriaScreen';
