import { files } from '@/shared/native-safe/files';

/** Below the cache folder. */
export const CARPETA_PROFESOR = 'fichaje-profesor-fotos';

/** With those that the lists show. */
export const borrarFotosProfesor = () =>
  Promise.allSettled(
    [CARPETA_PROFESOR, 'fichaje-caras'].map((carpeta) => files.removeFolder('cache', carpeta)),
  );
