import { useMutation } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { guardarCaras } from '@/features/identity-scan';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { useEnviarDatosRegistro } from '../../queries';
import { numeroDe } from '../../rules/documento';
import { tipoDe } from '../../rules/lectura';
import { buildRegistroPayload, friendlyError } from '../../rules/registro';
import type { CaminoLectura } from '../useLectura';

/** Sends the student's record, then the faces of their document, and leads to the screen where they wait. */
export function useEnviarRegistro({ data, origen, caras, temporales }: CaminoLectura) {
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
    onSuccess() {
      if (estaDelante()) router.replace('/(app)/(alumno)/cuenta-pendiente');
    },
    onError: (fallo) => void avisarDialogo('No se pudo completar el registro', friendlyError(fallo)),
  });

  return { enviar: () => mutate(), enviando: isPending || isSuccess };
}
