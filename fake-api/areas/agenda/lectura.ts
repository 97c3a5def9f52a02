/*
 * Answers what an instructor sees: the classes, sessions and events of a range, and the display
 * preferences. The session's `identidadId` picks the instructor, and without one each route
 * refuses. The agenda selects records from the model by owner and start, then reshapes them for
 * the app, leaving the stored records unchanged. Only the preferences route writes to the model.
 */
import type { Context } from '../../area';
import { ok, type On, refuse } from '../../http';
import { diaDe, instante, isoLocal, timestamp } from '../../madrid';
import { alumnoDe, type DemoClase, type DemoSesion, matriculaDe, type Modelo } from './modelo';

const VISTAS = ['diaria', 'semanal_lv', 'semanal_ls', 'semanal_ld'];

/**
 * Turns a stored class into the app's row. Students come as a list of none or one, and `notas`
 * carries the attendance as JSON text, or null while there is none. The two yes-or-no fields for
 * reminder and closing are derived from `recordadaAt` and `cierrePendiente`, so they cannot
 * disagree with them.
 */
function claseLeida(modelo: Modelo, clase: DemoClase) {
  const alumno = alumnoDe(modelo, clase);
  return {
    // The database hands large numbers over as text.
    id: String(clase.id),
    fecha_hora_inicio: timestamp(clase.inicio),
    fecha_hora_fin: timestamp(clase.fin),
    estado: clase.estado,
    estado_alumno: clase.estadoAlumno,
    alumnos: (alumno ? [alumno] : []).map(({ personaId, nombre, telefono, inscripcionId }) => ({
      persona_id: personaId,
      nombre_completo: nombre,
      telefono,
      inscripcion_id: inscripcionId,
      estado_alumno: clase.estadoAlumno,
    })),
    notas: clase.asistencia && JSON.stringify({ asistencia: clase.asistencia }),
    firma_retirada: clase.firmaRetirada,
    liberada: clase.liberada,
    recordatorio_whatsapp_enviado: clase.recordadaAt !== null,
    cierre_incompleto: clase.cierrePendiente !== null,
    cierre_paso_pendiente: clase.cierrePendiente,
    vehiculo_id: clase.vehiculoId,
    vehiculo_matricula: modelo.vehiculos.find(({ id }) => id === clase.vehiculoId)?.matricula ?? null,
    tipo_clase: clase.tipo,
    categoria: matriculaDe(modelo, clase)?.permiso ?? null,
    ubicacion_recogida: clase.ubicacion,
    es_curso_a: clase.esCursoA,
  };
}

/**
 * `firmable` needs an unsigned session on the clock's own day, whatever the hour: one at 18:00 can
 * already be signed at ten. `horas` is the length in hours, so 18:00 to 20:00 gives 2.
 */
const sesionLeida = (
  { id, inicio, fin, curso, nAlumnos, firmada, duplicaAlumnos }: DemoSesion,
  ahora: Date,
) => ({
  idSesion: id,
  fecha: diaDe(inicio),
  inicio: isoLocal(inicio),
  fin: isoLocal(fin),
  cursoNombre: curso.nombre,
  cursoCentro: curso.centro,
  cursoCodigo: curso.codigo,
  cursoTipoId: curso.tipoId,
  cursoColor: curso.color,
  nAlumnos,
  firmada,
  firmable: !firmada && diaDe(inicio) === diaDe(ahora),
  horas: (+fin - +inicio) / 3_600_000,
  duplicaAlumnos,
});

/** The agenda of a range, and how the instructor wants to see it. */
export function lectura(on: On, { now }: Context, modelo: Modelo) {
  // Gives undefined when the session has no instructor profile, as no instructor has a null
  // `identidadId`.
  const profesorDe = (identidadId: number | null) =>
    modelo.profesores.find((uno) => uno.identidadId === identidadId);
  const noEsProfesor = refuse(403, 'Solo para profesores');

  on('GET', '/mobile/profesor/agenda', ({ session, query }) => {
    const profesor = profesorDe(session.identidadId);
    if (!profesor) return noEsProfesor;
    // The range includes `desde` and excludes `hasta`, so neighbouring ranges never show a record
    // twice. Only the start counts: a class that began before `desde` is left out even if it is
    // still running then. A missing bound leaves that side open.
    const dentro = (de: { identidadId: number }, inicio: Date) =>
      de.identidadId === profesor.identidadId &&
      (!query.desde || inicio >= new Date(query.desde)) &&
      (!query.hasta || inicio < new Date(query.hasta));
    const clases = modelo.clases.filter((clase) => dentro(clase, clase.inicio));
    // `total` counts the classes only, cancelled ones included. An event's start is text and has
    // to become an instant before `dentro` can compare it, and its owner is dropped from the
    // answer.
    return ok({
      profesor: { persona_id: profesor.personaId, nombre_completo: profesor.nombre },
      total: clases.length,
      clases: clases.map((clase) => claseLeida(modelo, clase)),
      sesiones: modelo.sesiones
        .filter((una) => dentro(una, una.inicio))
        .map((una) => sesionLeida(una, now())),
      eventos: modelo.eventos
        .filter((evento) => dentro(evento, instante(evento.fecha, evento.inicio)))
        .map(({ identidadId: _de, ...evento }) => evento),
    });
  });

  on('GET', '/mobile/profesor/preferencias', ({ session }) => {
    const profesor = profesorDe(session.identidadId);
    return profesor ? ok(profesor.preferencias) : noEsProfesor;
  });

  on('PATCH', '/mobile/profesor/preferencias', ({ session, body }) => {
    const profesor = profesorDe(session.identidadId);
    if (!profesor) return noEsProfesor;
    // Checked only when the key is sent, so that a change to another preference need not repeat
    // the view.
    if ('vista_agenda' in body && !VISTAS.includes(body.vista_agenda))
      return refuse(400, 'vista_agenda inválida');
    // Merges into the stored object: keys that are not sent keep their values, and the answer is
    // the whole set.
    return ok(Object.assign(profesor.preferencias, body));
  });
}
