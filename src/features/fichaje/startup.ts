import { onLogout } from '@/shared/session/logoutCleanups';

// The clock's reference photos leave with the instructor. The kiosk's belong to the device, and stay.
onLogout(() => import('./jobs/fotosProfesor').then(({ borrarFotosProfesor }) => borrarFotosProfesor()));
