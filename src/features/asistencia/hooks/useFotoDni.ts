/*
 * Holds the student whose card is being scanned and uploads the photo as their reference. The
 * student travels with the upload as de, so the messages and the closing refer to whom the photo
 * belongs to, whoever is open by then.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { useDecir } from '@/shared/ui/feedback/useDecir';

import { invalidarLista } from '../queries';
import { uploadDniPhoto } from '../services/fotos';
import type { AlumnoSesion, IdsSesion } from '../types';

type Escaneo = Parameters<typeof uploadDniPhoto>[1];

/** Gives a student who has no reference photo the one of their identity card. */
export function useFotoDni(ids: IdsSesion) {
  const [alumno, setAlumno] = useState<AlumnoSesion | null>(null);
  const decir = useDecir();

  const { mutate, isPending, variables } = useMutation({
    mutationFn: ({ de, escaneo }: { de: AlumnoSesion; escaneo: Escaneo }) =>
      uploadDniPhoto(de.id_inscripcion, escaneo),
    onSuccess(_nada, { de }) {
      invalidarLista(ids);
      decir('info', 'DNI guardado', `Foto de referencia actualizada para ${de.nombre_completo}`);
    },
    onError: (error) => decir('error', 'Error', error.message || 'Error al guardar DNI'),
    // The photo file is removed after a failure as well, so trying again takes a new scan.
    onSettled(_nada, _error, { de, escaneo }) {
      deleteTemporary(escaneo.photoUri);
      // The scanner may have been closed meanwhile, and opened for the next student.
      setAlumno((actual) => (actual?.id_inscripcion === de.id_inscripcion ? null : actual));
    },
  });
  // Busy only for the student on screen: with an upload for enrolment 7 pending and the scanner
  // open for 9 this is false, and 9 can be scanned without waiting.
  const enviando = isPending && variables.de.id_inscripcion === alumno?.id_inscripcion;

  return {
    alumno,
    enviando,
    abrir: setAlumno,
    onCancel: () => setAlumno(null),
    // A scan that arrives after cancelling finds no student and is not uploaded.
    onScanComplete(escaneo: Escaneo) {
      if (alumno && !enviando) mutate({ de: alumno, escaneo });
    },
  };
}
