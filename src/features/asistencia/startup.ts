import { onLogout } from '@/shared/session/logoutCleanups';

// Students' faces do not stay on the phone of somebody who has signed out.
onLogout(() =>
  import('./jobs/caras/fotosReferencia').then(({ clearCoursePhotos }) => clearCoursePhotos({ force: true })),
);
