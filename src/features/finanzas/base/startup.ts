/*
 * Importing this module registers two logout cleanups; the second loads its module only when it
 * runs.
 */
import { onLogout } from '@/shared/session/logoutCleanups';
import { rqMmkvStorage } from '@/shared/storage/mmkv';

import { FINANCE_CACHE_KEY } from './jobs/cache/clave';

onLogout(() => rqMmkvStorage.remove(FINANCE_CACHE_KEY));
onLogout(async () => (await import('./jobs/cache/dudas')).dudasGuardadas.clear());
