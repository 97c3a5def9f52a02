import { NotFoundScreen } from '@/shared/navigation/NotFoundScreen';

export default NotFoundScreen;
