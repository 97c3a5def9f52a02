export { PumoScreen as default } from '@/features/aula/base/screens/PumoScreen';
