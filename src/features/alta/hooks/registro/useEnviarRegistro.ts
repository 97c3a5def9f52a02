import { useMutation } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { guardarCaras } from '@/features/identity-scan';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useAvisoAlSalir } from '@/shared/navigation/useAvisoAlSalir';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { useEnviarDatosRegistro } from '../../queries';
import { numeroDe } from '../../rules/documento';
import { hayDatos, tipoDe } from '../../rules/lectura';
import { buildRegistroPayload, friendlyError, REINTENTA } from '../../rules/registro';
import type { CaminoLectura } from '../useLectura';

/** Read at the login, where they find themselves. */
const SIN_SESION = 'Tu sesión ha terminado. Inicia sesión y vuelve a enviar tus datos.';

/** Sends the student's record, then the faces of their document, and leads to the screen where they wait. Until then it lets nobody leave unasked. */
export function useEnviarRegistro({ fase, data, origen, caras, temporales }: CaminoLectura) {
  const router = useRouter();
  const estaDelante = useEstaDelante();
  const datos = useEnviarDatosRegistro();

  async function enviar() {
    await datos.mutateAsync(buildRegistroPayload(data, origen));
    const numero = numeroDe(data);
    if (numero) await guardarCaras({ numero, tipo: tipoDe(data), caras, sigueDelante: estaDelante });
  }

  const { mutate, isPending, isSuccess } = useMutation({
    mutationFn: () => temporales.mientras(enviar),
    onError(fallo) {
      const conSesion = useAuthStore.getState().refreshToken !== null;
      const texto = friendlyError(fallo, conSesion ? REINTENTA : SIN_SESION);
      void avisarDialogo('No se pudo completar el registro', texto);
    },
  });

  useAvisoAlSalir(() => !isSuccess && fase === 'datos' && hayDatos({ data, caras }), {
    title: 'Salir sin enviar',
    text: 'Tus datos aún no han llegado a tu centro: si sales, se pueden perder.',
  });
  // After the line above has let go of the screen.
  const seguir = useEffectEvent(() => {
    if (estaDelante()) router.replace('/(app)/(alumno)/cuenta-pendiente');
  });
  useEffect(() => {
    if (isSuccess) seguir();
  }, [isSuccess]);

  return { enviar: () => mutate(), enviando: isPending || isSuccess };
}
