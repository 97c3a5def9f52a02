/*
 * Registers the presence cleanup for logout; its module is loaded only when that runs.
 */
import { onLogout } from '@/shared/session/logoutCleanups';

onLogout((token) => import('./jobs/presencia').then(({ logoutPresencia }) => logoutPresencia(token)));
