/*
 * Lets an instructor's phone read one course session and hand in its signatures. Each route goes
 * through conSesion, which finds the session, checks a posted signature and then who owns the
 * session, so the handlers see just the instructor's own sessions. The instructor's signature is a
 * flag on the session object held by the agenda, while those of students live in a set that is
 * also the area's result.
 */
import type { Area } from '../../area';
import { type Answer, type Call, ok, refuse } from '../../http';
import { agenda } from '../agenda';
import type { DemoSesion } from '../agenda/modelo';
import { firmaValida } from './huella';

const SESION = '/mobile/profesor/sesiones/:id';
const CURSO_A = 13;

const MOTORISTAS = [
  { id_inscripcion: 9101, nombre: 'Hugo Navarro Peña', tiene_matricula: true, numero_matricula: 'A-2611' },
  {
    id_inscripcion: 9102,
    nombre: 'Carmen Ibáñez de la Torre',
    tiene_matricula: true,
    numero_matricula: 'A-2614',
  },
  { id_inscripcion: 9103, nombre: 'Iker Soler Mas', tiene_matricula: false, numero_matricula: null },
];

/** The signatures of course sessions: the instructor's, and in course A each student's. */
export const firmasSesiones = ((on, { of }) => {
  /** Session and enrolment of each student's signature. */
  const firmadas = new Set<string>();
  // Outside course A the list is empty, so the sheet shows no students and a student's signature
  // is refused with no_inscrito.
  const alumnosDe = ({ curso }: DemoSesion) => (curso.tipoId === CURSO_A ? MOTORISTAS : []);

  const conSesion = (handler: (sesion: DemoSesion, call: Call) => Answer) => (call: Call) => {
    const sesion = of(agenda).sesiones.find(({ id }) => id === Number(call.params.id));
    if (!sesion) return refuse(404, 'no_encontrada', { mensaje: 'La sesión ya no existe.' });
    const { firmaPngBase64, sha256Client, signedAtClient } = call.body ?? {};
    // The signature is checked before ownership, so a damaged one gets 422 even on a colleague's
    // session. A GET carries no signature and skips this.
    if (call.method === 'POST' && !firmaValida(firmaPngBase64, sha256Client, signedAtClient))
      return refuse(422, 'hash_no_coincide', { mensaje: 'La firma ha llegado dañada.' });
    if (sesion.identidadId === call.session.identidadId) return handler(sesion, call);
    // A POST learns that a colleague has already signed; reading the same session still gives a
    // plain 403.
    return sesion.firmada && call.method === 'POST'
      ? refuse(409, 'ya_impartida_por_otro', { mensaje: 'Otro profesor ha firmado ya esta sesión.' })
      : refuse(403, 'no_asignada', { mensaje: 'Esta sesión no es tuya.' });
  };

  on(
    'GET',
    SESION,
    conSesion((sesion) =>
      ok({
        sesion: { firmada_profesor: sesion.firmada },
        alumnos: alumnosDe(sesion).map((alumno) => ({
          ...alumno,
          firmada: firmadas.has(`${sesion.id} ${alumno.id_inscripcion}`),
        })),
      }),
    ),
  );

  on(
    'POST',
    `${SESION}/firma`,
    conSesion((sesion) => {
      if (sesion.firmada) return refuse(409, 'ya_firmada');
      sesion.firmada = true;
      return ok({ fileId: 60_000 + sesion.id });
    }),
  );

  on(
    'POST',
    `${SESION}/firma-alumno`,
    conSesion((sesion, { body }) => {
      const alumno = alumnosDe(sesion).find(({ id_inscripcion }) => id_inscripcion === body.inscripcionId);
      if (!alumno) return refuse(404, 'no_inscrito', { mensaje: 'El alumno no está inscrito en el curso.' });
      // Session 7 and enrolment 9101 give "7 9101", the same form that the GET route looks up.
      const clave = `${sesion.id} ${alumno.id_inscripcion}`;
      if (firmadas.has(clave)) return refuse(409, 'ya_firmada');
      firmadas.add(clave);
      const aviso = alumno.tiene_matricula ? undefined : 'Sin matrícula: solo se registra la asistencia.';
      // The size is read after the add, so the first signature gets 61001 and the second 61002.
      return ok({ fileId: 61_000 + firmadas.size, clase: null, aviso });
    }),
  );

  return firmadas;
}) satisfies Area;
