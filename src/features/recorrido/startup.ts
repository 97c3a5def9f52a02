/*
 * Registers the background task and the logout clean-up when loaded, and imports the code of each
 * only when it runs.
 */
import { backgroundLocation } from '@/shared/native-safe/location';
import { onLogout } from '@/shared/session/logoutCleanups';

import { RECORRIDO_TASK } from './tarea';

backgroundLocation.define(RECORRIDO_TASK, (positions) =>
  import('./jobs/segundoPlano').then(({ recibirPosiciones }) => recibirPosiciones(positions)),
);

onLogout(() => import('./jobs/captura').then(({ abandonarCaptura }) => abandonarCaptura()));
