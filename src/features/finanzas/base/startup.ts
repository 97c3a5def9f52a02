import { onLogout } from '@/shared/session/logoutCleanups';
import { rqMmkvStorage } from '@/shared/storage/mmkv';

import { FINANCE_CACHE_KEY } from './cache/clave';

onLogout(() => rqMmkvStorage.remove(FINANCE_CACHE_KEY));
onLogout(async () => (await import('./cache/dudas')).dudasGuardadas.clear());
