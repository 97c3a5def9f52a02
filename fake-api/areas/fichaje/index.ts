/*
 * Gives instructors the marks of a course day and takes new ones, then adds the kiosk's routes.
 * Both sides work on the same Reloj, so what is clocked on a kiosk shows on the phone and the
 * other way round. Instructors are recognised by their user id in the asistencia area, which also
 * supplies the enrolments.
 */
import type { Area } from '../../area';
import { ok, refuse } from '../../http';
import { diaDe } from '../../madrid';
import { asistencia } from '../asistencia';
import { reloj } from './demo';
import { marcasDe, recibir } from './eventos';
import { rutasKiosko } from './kiosko';

const FICHAJES = '/mobile/formacion/fichajes';

/** The course-day clock of today's courses, on an instructor's phone and on a kiosk. */
export const fichaje = ((on, context) => {
  const datos = reloj();
  const aulario = context.of(asistencia);
  const sinPerfil = refuse(403, 'Sin perfil de profesor');

  on('GET', FICHAJES, ({ session, query }) => {
    if (!aulario.profesores.has(session.userId)) return sinPerfil;
    const fecha = query.fecha ?? diaDe(context.now());
    // Without a cursoId the number is NaN, which equals nothing, so the list comes back empty.
    const alumnos = aulario.inscritos
      .filter(({ cursoId }) => cursoId === Number(query.cursoId))
      .map(({ id }) => ({ inscripcionId: id, fichajes: marcasDe(datos, id, fecha) }));
    return ok({ modo: datos.modo, jornada: { alumnos } });
  });

  on('POST', FICHAJES, ({ session, body }) =>
    aulario.profesores.has(session.userId) ? recibir(datos, aulario.inscritos, body, 'profesor') : sinPerfil,
  );

  rutasKiosko(on, context, datos, aulario);
  return datos;
}) satisfies Area;
