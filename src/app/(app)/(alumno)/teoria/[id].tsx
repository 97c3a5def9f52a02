export { TeoriaScreen as default } from '@/features/aula/screens/TeoriaScreen';
