export { NotFoundScreen as default } from '@/shared/navigation/NotFoundScreen';
