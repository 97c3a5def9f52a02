/*
 * Registers a logout cleanup whose module is loaded only when it runs.
 */
import { onLogout } from '@/shared/session/logoutCleanups';

onLogout(() => import('./jobs/copias/limpieza').then(({ borrarPapelesLocales }) => borrarPapelesLocales()));
