/** What state a class is in. Every screen asks here, so that it has the same one everywhere. `ahora` is in ms. */
import { formatPgHora, msDeFecha, parsePgTimestamp } from '@/shared/format/timestamp';

import type { Clase } from '../services/agenda';
import { hasFirma, parseAsistencia } from './asistencia';
import { horasEntre } from './horas';

const DURACION_MINIMA = 15;

const algunAlumno = (clase: Clase, estados: string[]) =>
  [clase, ...clase.alumnos].some(({ estado_alumno }) => estados.includes(estado_alumno ?? ''));

export const isNoShow = (clase: Clase) => algunAlumno(clase, ['no_show']);

/** A student who did not come has had the class all the same; one whose signature was annulled has not. */
export const esClaseDada = (clase: Clase) =>
  !clase.firma_retirada && clase.estado === 'finalizada' && algunAlumno(clase, ['asistio', 'no_show']);

export const isClaseEnCurso = (clase: Clase, ahora: number) =>
  (clase.estado === 'confirmada' || clase.estado === 'en_curso') &&
  msDeFecha(clase.fecha_hora_inicio) <= ahora &&
  ahora < msDeFecha(clase.fecha_hora_fin);

export const estadoMostrado = (clase: Clase, ahora: number) =>
  isClaseEnCurso(clase, ahora) ? 'en_curso' : clase.estado;

export const horasClase = (clase: Clase) => horasEntre(clase.fecha_hora_inicio, clase.fecha_hora_fin);

export const esExamenClase = (tipoClase: string | null | undefined) => /examen/i.test(tipoClase ?? '');

export const sinClasesDeCursoA = (clases: Clase[]) => clases.filter((clase) => !clase.es_curso_a);

/** The start in ms, to sort by; 0 when it can't be read. */
export const claseInicioMs = (clase: Clase) => parsePgTimestamp(clase.fecha_hora_inicio)?.getTime() ?? 0;

/** The student's name; each screen has its own word for a class without one. */
export const nombreAlumno = (clase: Clase) => clase.alumnos[0]?.nombre_completo ?? null;

/** 09:00–09:45, on the device's clock. */
export const franjaClase = (clase: Clase) =>
  `${formatPgHora(clase.fecha_hora_inicio)}–${formatPgHora(clase.fecha_hora_fin)}`;

/** The minutes that a class keeps when it is moved: the platform takes none shorter than a quarter of an hour. */
export const duracionAlMover = (inicio: Date, fin: Date) =>
  Math.max(DURACION_MINIMA, Math.round((fin.getTime() - inicio.getTime()) / 60_000));

export type PasoCierre = 'km' | 'firma_profesor';

/** The step that a closing still lacks. Nobody signs for a student who did not come, but the car may have moved. */
export function pasoPendiente(clase: Clase): PasoCierre | null {
  if (!clase.cierre_incompleto) return null;
  if (hasFirma(parseAsistencia(clase.notas)))
    return clase.cierre_paso_pendiente === 'km' ? 'km' : 'firma_profesor';
  return isNoShow(clase) && !clase.firma_retirada && clase.estado !== 'cancelada' ? 'km' : null;
}

/** All that a row or a block of a class shows and allows. */
export function situacionClase(clase: Clase, ahora: number) {
  const firmada = hasFirma(parseAsistencia(clase.notas));
  const firmaRetirada = !firmada && clase.firma_retirada !== null;
  const sinFirma = firmada || firmaRetirada || clase.estado === 'cancelada';
  return {
    firmada,
    firmaRetirada,
    noShow: !firmada && isNoShow(clase),
    enCurso: isClaseEnCurso(clase, ahora),
    estado: estadoMostrado(clase, ahora),
    empezada: msDeFecha(clase.fecha_hora_inicio) <= ahora,
    firmable: !sinFirma,
    falta: pasoPendiente(clase),
    cancelable: !sinFirma && clase.estado !== 'finalizada',
  };
}

export type SituacionClase = ReturnType<typeof situacionClase>;
