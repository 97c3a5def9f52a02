import * as v from 'valibot';

import * as read from '@/shared/api/read';

const Notas = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({
    asistencia: v.object({
      /** The student's signature as a PNG data URL, where the platform keeps it inline. */
      firma_base64: read.textOrNull,
      firma_file_id: read.textOrNull,
      registrada_at: read.textOrNull,
      firma_sha256: read.textOrNull,
      firma_profesor_file_id: read.textOrNull,
      firma_profesor_at: read.textOrNull,
    }),
  }),
);

export type Asistencia = v.InferOutput<typeof Notas>['asistencia'];

/** The attendance that a class's `notas` hold; null for notes that hold none or are no JSON. */
export function parseAsistencia(notas: string | null | undefined): Asistencia | null {
  const leidas = v.safeParse(Notas, notas);
  return leidas.success ? leidas.output.asistencia : null;
}

/** Whether the student has signed. */
export const hasFirma = (asistencia: Asistencia | null) =>
  Boolean(asistencia?.firma_base64 || asistencia?.firma_file_id);
