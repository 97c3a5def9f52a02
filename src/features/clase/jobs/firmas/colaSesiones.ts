/*
 * Holds course-session signatures on the phone until the platform takes them, for students and the
 * instructor in one queue. entregarFirmaSesion builds an entry and entregarFirma submits it at
 * once; what stays waiting goes out later through the queue's flusher. Both ways use the same
 * send, so an entry must carry all that a later try needs.
 */
import * as v from 'valibot';

import { invalidarAgenda, mismaFirma } from '@/features/agenda';
import { nowSignedAtClient } from '@/shared/format/firma';
import { createQueue } from '@/shared/offline/createQueue';
import { queueStore } from '@/shared/offline/queueStore';
import { queryClient } from '@/shared/query/queryClient';

import { sesionKey } from '../../queries';
import { entregarFirma } from './entregarFirma';
import { camposFirma, descartarAjenas, textoRechazo } from './firmaPendiente';
import {
  type AlumnoSesion,
  type FirmaGuardada,
  firmarAlumnoSesionRemota,
  firmarSesionRemota,
  impartidaPorOtro,
} from '../../services/firmas/sesiones';

const FirmaSesionPendiente = v.object({
  ...camposFirma,
  idSesion: v.number(),
  /** The instructor's when left out. */
  tipo: v.nullish(v.picklist(['profesor', 'alumno'])),
  inscripcionId: v.nullish(v.number()),
  cursoNombre: v.nullish(v.string()),
});

const DE_OTRO = 'Una sesión pendiente la había firmado otro profesor — tu firma no se registró';

const cola = createQueue({
  ...queueStore('sesiones-firma-store', 'pendientes', FirmaSesionPendiente),
  id: ({ localId }) => localId,
  same: mismaFirma,
  // An entry without tipo, as the instructor's is built below, takes the second call.
  send: ({ tipo, idSesion, inscripcionId, firmaBase64, signedAtClient }): Promise<FirmaGuardada> =>
    tipo === 'alumno' && inscripcionId
      ? firmarAlumnoSesionRemota(idSesion, inscripcionId, firmaBase64, signedAtClient)
      : firmarSesionRemota(idSesion, firmaBase64, signedAtClient),
  refusal: ({ tipo, alumnoNombre, cursoNombre, signedAtClient }, error) =>
    textoRechazo(
      tipo === 'alumno' ? alumnoNombre || 'el alumno' : cursoNombre || 'Sesión de curso',
      signedAtClient,
      error,
      impartidaPorOtro(error) ? DE_OTRO : undefined,
    ),
  discardForeign: descartarAjenas,
  onSent(enviadas) {
    invalidarAgenda();
    // Several students may have signed one session: the Set has it invalidated once, not once per
    // signature.
    for (const idSesion of new Set(enviadas.map(({ entry }) => entry.idSesion)))
      void queryClient.invalidateQueries({ queryKey: sesionKey(idSesion) });
  },
});

export const useSesionesFirmaSync = cola.useFlusher;

/** A signature of a course session: that student's, or without one the instructor's. A server fault lets it wait too. */
export function entregarFirmaSesion(
  { idSesion, cursoNombre }: { idSesion: number; cursoNombre?: string },
  alumno: AlumnoSesion | null,
  firmaBase64: string,
) {
  // Read once, so that the key and the time sent with every try agree.
  const signedAtClient = nowSignedAtClient();
  const deQuien = alumno
    ? {
        localId: `${idSesion}-a${alumno.id_inscripcion}-${signedAtClient}`,
        tipo: 'alumno' as const,
        inscripcionId: alumno.id_inscripcion,
        alumnoNombre: alumno.nombre,
      }
    : { localId: `${idSesion}-${signedAtClient}`, cursoNombre };
  // A 409 on the first try takes the entry off the queue and is told as an error, while a 503
  // leaves it waiting. entregarFirma still keeps a 4xx entry that replaced a waiting one or whose
  // owner has signed out.
  return entregarFirma(
    cola,
    { ...deQuien, idSesion, firmaBase64, signedAtClient },
    (status) => status >= 400 && status < 500,
  );
}
