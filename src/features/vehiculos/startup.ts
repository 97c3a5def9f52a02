import { onLogout } from '@/shared/session/logoutCleanups';

onLogout(() => import('./copias/limpieza').then(({ borrarPapelesLocales }) => borrarPapelesLocales()));
