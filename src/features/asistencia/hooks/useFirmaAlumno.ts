/*
 * Holds the student who is signing and sends their signature. abrir sets the student, onSignature
 * posts the drawing, and once the request settles the student is cleared, after a failure too, so
 * another attempt starts by opening the sheet again.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { errorField } from '@/shared/api/ApiError';
import { hashPng, nowSignedAtClient } from '@/shared/format/firma';
import { showToast } from '@/shared/ui/feedback/showToast';
import { useDecir } from '@/shared/ui/feedback/useDecir';

import { invalidarLista } from '../queries';
import { postFirmaAlumno } from '../services/listas';
import type { AlumnoSesion, IdsSesion } from '../types';

const GUARDA_PRIMERO = 'Pasa lista y pulsa «Guardar asistencia»; después podrás recoger las firmas.';
const NO_REGISTRADA = 'No se pudo registrar la firma. Comprueba la conexión y reinténtalo.';

/** A student's signature for the session. It is never queued: the student is still there to sign again. */
export function useFirmaAlumno(ids: IdsSesion) {
  const [alumno, setAlumno] = useState<AlumnoSesion | null>(null);
  const decir = useDecir();

  // Shared by a new signature and one the server already had: in both cases the roll on screen is
  // out of date.
  function firmada(texto: string) {
    showToast(texto, 'info');
    invalidarLista(ids);
  }

  const { mutate, isPending } = useMutation({
    // The hash is computed from the same string that is sent, and the time is taken when the
    // request is built.
    mutationFn: ({ inscripcionId, png }: { inscripcionId: number; png: string }) =>
      postFirmaAlumno(ids.cursoId, ids.sesionId, {
        inscripcionId,
        firmaPngBase64: png,
        sha256Client: hashPng(png),
        signedAtClient: nowSignedAtClient(),
      }),
    onSuccess: () => firmada('Firma registrada ✓'),
    onError(error) {
      // Here `error` holds a sentence, and only `code` the code.
      const code = errorField(error, 'code');
      // Counts as done, not as a failure: the signature exists, so a toast and a new roll are
      // enough.
      if (code === 'ya_firmada') firmada('Este alumno ya había firmado');
      else if (code === 'asistencia_no_registrada')
        decir('error', 'Guarda la asistencia primero', GUARDA_PRIMERO);
      else decir('error', 'Error', errorField(error, 'error') ?? NO_REGISTRADA);
    },
    // The sheet may have been closed meanwhile, and opened for the next student.
    onSettled: (_nada, _error, { inscripcionId }) =>
      setAlumno((actual) => (actual?.id_inscripcion === inscripcionId ? null : actual)),
  });

  return {
    alumno,
    enviando: isPending,
    abrir: setAlumno,
    // Closing does not stop a request under way; its outcome is still told.
    onClose: () => setAlumno(null),
    // Ignored while any signature is being sent, even if the sheet has since been opened for
    // someone else.
    onSignature(png: string) {
      if (alumno && !isPending) mutate({ inscripcionId: alumno.id_inscripcion, png });
    },
  };
}
