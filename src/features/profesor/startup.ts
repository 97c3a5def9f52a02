import { onLogout } from '@/shared/session/logoutCleanups';

onLogout((token) => import('./services/presencia').then(({ logoutPresencia }) => logoutPresencia(token)));
