import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const mes = v.pipe(v.string(), v.regex(/^\d{4}-(0[1-9]|1[0-2])$/));
const linea = { label: read.textOr(''), horas: read.numberOr(0) };

const horasSchema = v.object({
  mes: read.orNull(mes),
  /** Required: a missing total must not read as a month without work. */
  total: read.number,
  serie: read.rowsOrNone(v.object({ mes, total: read.numberOr(0) })),
  conceptos: read.rows(
    v.object({ ...linea, slug: read.textOr(''), computa: read.flag, esSuplido: read.flag }),
  ),
  /** The lines of each concept, by its slug. */
  detalle: read.orNull(v.record(v.string(), read.rowsOrNone(v.object(linea)))),
  retiradas: read.rows(
    v.object({
      claseId: read.idOrNull,
      fecha: read.textOr(''),
      hora: read.textOr(''),
      alumnos: read.rowsOrNone(read.text),
      duracionHoras: read.numberOr(0),
      motivo: read.textOrNull,
      borrada: read.flag,
    }),
  ),
  /** Classes given without the student's signature: they count. */
  sinFirma: read.objectOrEmpty({ n: read.numberOr(0) }),
  /** Signed entries without a duration: they don't. */
  noComputables: read.numberOr(0),
});

export type HorasMesProfesor = v.InferOutput<typeof horasSchema>;

export const fetchHorasProfesor = (personaId: number, mes: string) =>
  api.get(horasSchema, path`/mobile/profesores/${personaId}/horas`, { params: { mes } });
