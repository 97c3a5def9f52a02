import { useEffect, useState } from 'react';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { downloadPhotosForCourse } from '../jobs/caras/fotosReferencia';

const AL_EMPEZAR = {
  isDownloading: true,
  progress: { downloaded: 0, total: 0 },
  error: null as string | null,
};

/**
 * Brings a course's reference photos to the device when the screen opens, so that a check needs no coverage. A download
 * does not renew the session: with each new token they are asked for again.
 */
export function usePhotoCache(cursoId: number) {
  const token = useAuthStore((state) => state.accessToken);
  const [estado, setEstado] = useState({ ...AL_EMPEZAR, isDownloading: false });

  useEffect(() => {
    // After a restart the roll's own request brings the first token.
    if (!token || !(cursoId > 0)) return;
    let vigente = true;
    const contar = (cambio: Partial<typeof estado>) => {
      if (vigente) setEstado((antes) => ({ ...antes, ...cambio }));
    };
    contar(AL_EMPEZAR);
    downloadPhotosForCourse(cursoId, (progress) => contar({ progress })).then(
      () => contar({ isDownloading: false }),
      (fallo: Error) => contar({ isDownloading: false, error: fallo.message || 'Error downloading photos' }),
    );
    return () => void (vigente = false);
  }, [cursoId, token]);

  return estado;
}
