/*
 * Serves the attendance lists of today's sessions: the summary, the sheet of one session, saving
 * it, a batch of saved sheets sent together, and the students' signatures. Each route passes
 * through `deProfesor`, and those with a session in the path also through `conSesion`. What they
 * share is the `registros` map of each session, where a student without an entry is still to be
 * marked. An entry must exist before it can be signed.
 */
import type { Context } from '../../area';
import { type Answer, type Call, ok, type On, refuse } from '../../http';
import { firmaValida } from '../clase/huella';
import { type Aulario, type DemoInscrito, type DemoSesionCurso, registroDe } from './demo';

export const ASISTENCIA = '/mobile/formacion/asistencia';
const LISTA = `${ASISTENCIA}/:curso/sesion/:sesion`;
const ESTADOS = ['presente', 'ausente', 'retraso', 'justificado', 'na'];
/**
 * The time zone is fixed, so the date does not depend on that of the machine.
 */
const DIA = new Intl.DateTimeFormat('es-ES', { dateStyle: 'full', timeZone: 'Europe/Madrid' });

const ficha = ({ id, nombre, dni, foto }: DemoInscrito) => ({
  id_inscripcion: id,
  nombre_completo: nombre,
  dni_nie: dni,
  tiene_foto_referencia: foto !== null,
});

const horario = ({ inicio, fin, horas, tema }: DemoSesionCurso) => ({
  hora_inicio: inicio,
  hora_fin: fin,
  horas,
  tema,
});

export function rutasListas(on: On, { now }: Context, datos: Aulario) {
  const inscritosDe = (sesion: DemoSesionCurso) =>
    datos.inscritos.filter(({ cursoId }) => cursoId === sesion.cursoId);
  // Both ids must match: a real session under another course's id is not found.
  const buscar = (curso: unknown, sesion: unknown) =>
    datos.sesiones.find(({ id, cursoId }) => id === Number(sesion) && cursoId === Number(curso));

  const deProfesor = (handler: (call: Call) => Answer) => (call: Call) =>
    datos.profesores.has(call.session.userId) ? handler(call) : refuse(403, 'Sin perfil de profesor');
  // The profile is checked first, so an account without one gets 403 whether or not the session
  // exists.
  const conSesion = (handler: (sesion: DemoSesionCurso, call: Call) => Answer) =>
    deProfesor((call) => {
      const sesion = buscar(call.params.curso, call.params.sesion);
      return sesion ? handler(sesion, call) : refuse(404, 'Sesión no encontrada');
    });

  /** All rows or none. */
  function guardar(sesion: DemoSesionCurso | undefined, filas: any) {
    if (!sesion || !Array.isArray(filas)) return false;
    const ids = inscritosDe(sesion).map(({ id }) => id);
    // Checks every row before the first one is written, which is what makes the save all or
    // nothing. Ids are compared strictly, so "411" as text fails. An empty list passes and saves
    // nothing.
    if (!filas.every((fila) => ids.includes(fila.id_inscripcion) && ESTADOS.includes(fila.estado)))
      return false;
    // Coordinates are dropped. The fields sent go over the stored ones and the rest stay, so
    // saving again without `firma_file_id` keeps the signature. If an id comes twice, the later
    // row wins field by field.
    for (const { id_inscripcion: id, lat: _lat, lng: _lng, ...fila } of filas)
      sesion.registros.set(id, { ...(sesion.registros.get(id) ?? registroDe(fila.estado)), ...fila });
    return true;
  }

  function resumen(sesion: DemoSesionCurso) {
    // With 6 enrolled, 0 entries give "pendiente", 1 to 5 "parcial" and 6 "completa".
    const [hechos, total] = [sesion.registros.size, inscritosDe(sesion).length];
    return {
      id_sesion: sesion.id,
      id_curso: sesion.cursoId,
      curso_nombre: sesion.curso,
      tipo_curso: sesion.tipo,
      ...horario(sesion),
      estado_lista: hechos === 0 ? 'pendiente' : hechos < total ? 'parcial' : 'completa',
      asistencia_registrada: hechos,
      total_inscritos: total,
    };
  }

  on(
    'GET',
    `${ASISTENCIA}/sesiones-hoy`,
    deProfesor(({ session }) =>
      ok({
        profesor: { nombre: datos.profesores.get(session.userId) },
        fecha: DIA.format(now()),
        sesiones: datos.sesiones.map(resumen),
      }),
    ),
  );

  on(
    'GET',
    LISTA,
    conSesion((sesion) => {
      const { registros } = sesion;
      return ok({
        sesion: horario(sesion),
        registros: inscritosDe(sesion)
          .filter(({ id }) => registros.has(id))
          .map((inscrito) => ({ ...ficha(inscrito), ...registros.get(inscrito.id) })),
        inscritos_sin_registro: inscritosDe(sesion)
          .filter(({ id }) => !registros.has(id))
          .map(ficha),
      });
    }),
  );

  on(
    'POST',
    LISTA,
    conSesion((sesion, { body }) =>
      guardar(sesion, body?.registros)
        ? ok({ saved: body.registros.length })
        : refuse(422, 'Registros no válidos'),
    ),
  );

  on(
    'POST',
    `${ASISTENCIA}/sync`,
    deProfesor(({ body }) => {
      if (!Array.isArray(body?.actions) || body.lastSyncTimestamp === undefined)
        return refuse(400, 'Petición no válida');
      // Actions are applied in the order sent and each gets its own status, so a bad one does not
      // hold back the others. An unknown session reaches `guardar` as undefined and becomes
      // "error".
      return ok({
        serverTimestamp: now().getTime(),
        processedActions: body.actions.map(({ localId, payload }: any) => ({
          localId,
          status: guardar(buscar(payload?.cursoId, payload?.sesionId), payload?.registros)
            ? 'success'
            : 'error',
        })),
      });
    }),
  );

  on(
    'POST',
    `${LISTA}/firma-alumno`,
    conSesion((sesion, { body }) => {
      if (!firmaValida(body?.firmaPngBase64, body?.sha256Client, body?.signedAtClient))
        return refuse(422, 'La firma ha llegado dañada.', { code: 'hash_no_coincide' });
      // The map is keyed by number, so an id sent as text finds no entry.
      const registro = sesion.registros.get(body.inscripcionId);
      if (!registro)
        return refuse(409, 'La asistencia no está registrada.', { code: 'asistencia_no_registrada' });
      if (registro.firma_file_id) return refuse(409, 'El alumno ya ha firmado.', { code: 'ya_firmada' });
      // A file id that is set marks the entry as signed: enrolment 411 gets 80411, and a second
      // attempt ends in the 409 above.
      registro.firma_file_id = 80_000 + body.inscripcionId;
      return ok({ fileId: registro.firma_file_id });
    }),
  );
}
