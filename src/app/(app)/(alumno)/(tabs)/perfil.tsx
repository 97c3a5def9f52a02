export { PumoScreen as default } from '@/features/aula/screens/PumoScreen';
