export { PreparacionScreen as default } from '@/features/aula/plan/screens/PreparacionScreen';
