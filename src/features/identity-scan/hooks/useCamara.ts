import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type Camera } from '@/shared/native-safe/camera';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';

/** What the readers that look through the camera have in common. `Estado`: the states of their own. */
export function useCamara<Estado extends string = never>() {
  const { granted, ask, askOrOpenSettings } = useCameraAccess();
  const cameraRef = useRef<Camera>(null);
  const [status, setStatus] = useState<'idle' | 'scanning' | Estado>('idle');
  const [error, setError] = useState<string | null>(null);

  async function startScan() {
    if (granted || (await ask())) {
      setStatus('scanning');
      setError(null);
    } else setError('Permiso de cámara denegado');
  }

  return {
    granted,
    hasPermission: granted === true,
    requestPermission: askOrOpenSettings,
    cameraRef,
    status,
    setStatus,
    error,
    setError,
    startScan,
  };
}

/** Asks for the camera when a reader opens, and starts the reader when the permission comes later. */
export function useEmpezarConPermiso({
  granted,
  startScan,
}: Pick<ReturnType<typeof useCamara>, 'granted' | 'startScan'>) {
  const start = useEffectEvent(startScan);
  useEffect(() => {
    if (granted !== null) void start();
  }, [granted]);
}
