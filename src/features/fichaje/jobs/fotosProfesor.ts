import { files } from '@/shared/native-safe/files';

/** Below the cache folder. */
export const CARPETA_PROFESOR = 'fichaje-profesor-fotos';
/** Beside it: the photos that the lists show. */
export const CARPETA_LISTAS = 'fichaje-caras';

export const borrarFotosProfesor = () =>
  Promise.allSettled(
    [CARPETA_PROFESOR, CARPETA_LISTAS].map((carpeta) => files.removeFolder('cache', carpeta)),
  );
