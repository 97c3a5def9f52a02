/*
 * Answers two GET routes about the office's current day. Both take their classes from
 * `clasesDeHoy`, which asks the agenda for its model on each request, while the exams are built
 * once, when the area is set up. The home route decides piece by piece, through `puede`, what the
 * caller gets; the class route is wrapped in `conModulo` as a whole. The returned `examenes` is
 * the same array that the home route filters, so a change made to it elsewhere shows in the next
 * answer.
 */
import type { Area } from '../../area';
import { ok } from '../../http';
import { diaDe, horaDe } from '../../madrid';
import { agenda } from '../agenda';
import { alumnoDe } from '../agenda/modelo';
import { citas } from '../citas';
import { conModulo, puede } from './conModulo';

/** The centre in which each instructor's profile teaches. */
const CENTRO_DE: Record<number, number> = { 102: 12, 106: 13 };

/** Time, student, kind, place, contact and the student's centre. The driving test is in Andrés's agenda too. */
const EXAMENES = [
  ['11:15', 'Lucía Marín Soto', 'teorico', 'DGT Navarra', 501, 12],
  ['08:30', 'Youssef El Amrani', 'teorico', 'DGT Navarra', 508, 13],
  ['16:00', 'Aitana Campos Vera', 'circulacion', 'DGT Navarra', null, 12],
] as const;

/**
 * Without a centre each row passes. The query holds text, so the id is turned into text too: '12'
 * matches 12. An undefined id matches no numeric centre.
 */
const esDe = (centro: string | undefined, id: number | undefined) => !centro || centro === String(id);

/** What the office's day holds. */
export const hoy = ((on, context) => {
  // Ids follow the order of the rows: 801, 802, 803.
  const examenes = EXAMENES.map(([hora, alumno, tipo, centro, contacto_id, id_centro], i) => ({
    id: 801 + i,
    hora,
    alumno,
    tipo,
    centro,
    contacto_id,
    id_centro,
  }));

  function clasesDeHoy(centro: string | undefined) {
    const modelo = context.of(agenda);
    // Sorting comes before the mapping, while `inicio` is still a date. An instructor who is not
    // in `CENTRO_DE` shows up only when no centre is asked for.
    return modelo.clases
      .filter(({ inicio, estado }) => diaDe(inicio) === diaDe(context.now()) && estado !== 'cancelada')
      .filter(({ identidadId }) => esDe(centro, CENTRO_DE[identidadId]))
      .sort((a, b) => +a.inicio - +b.inicio)
      .map((clase) => ({
        id: clase.id,
        inicio: horaDe(clase.inicio),
        fin: horaDe(clase.fin),
        alumno: alumnoDe(modelo, clase)?.nombre ?? null,
        profesor: modelo.profesores.find(({ identidadId }) => identidadId === clase.identidadId)?.nombre,
        vehiculo: modelo.vehiculos.find(({ id }) => id === clase.vehiculoId)?.matricula ?? null,
        tipo: clase.tipo,
        estado: clase.estado === 'planificada' ? 'borrador' : clase.estado,
      }));
  }

  // The centre plays no part here. The hour is cut to five characters: '09:30:00' becomes '09:30'.
  const citasDeHoy = () =>
    context
      .of(citas)
      .filter(({ fecha, estado }) => fecha === diaDe(context.now()) && estado !== 'cancelada')
      .map(({ id, hora_inicio, contacto_nombre, tipo_servicio }) => ({
        id,
        hora: hora_inicio.slice(0, 5),
        persona: contacto_nombre,
        tipo_servicio,
      }));

  on('GET', '/mobile/inicio/hoy', (call) => {
    const { centro } = call.query;
    const clases = clasesDeHoy(centro);
    // Takes the first match, so it relies on the order from `clasesDeHoy`. Hours compare as text,
    // and a class that starts in this very minute is no longer the next one.
    const proxima = clases.find(({ inicio }) => inicio > horaDe(context.now()));
    // Without 'gestoria' the member `citas` is null, but without 'autoescuela' both `examenes` and
    // `clases` are left out, because spreading a false value adds nothing.
    return ok({
      citas: puede(context, call, 'gestoria') ? { items: citasDeHoy() } : null,
      ...(puede(context, call, 'autoescuela') && {
        examenes: { items: examenes.filter(({ id_centro }) => esDe(centro, id_centro)) },
        clases: {
          total: clases.length,
          proxima: proxima ? { hora: proxima.inicio, profesor: proxima.profesor } : null,
        },
      }),
    });
  });

  on(
    'GET',
    '/mobile/clases/hoy',
    conModulo(context, 'autoescuela', ({ query }) => {
      const clases = clasesDeHoy(query.centro);
      return ok({ total: clases.length, clases });
    }),
  );

  return { examenes };
}) satisfies Area;
