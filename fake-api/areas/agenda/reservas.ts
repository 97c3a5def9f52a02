/*
 * Books new classes and hands existing ones to another student. Both ways check the licence
 * against the vehicle, then the time and the balance, and change the model only when nothing
 * refuses. The app can repeat a request with a confirming flag to pass the checks that are mere
 * warnings. Neither way takes anything from a balance.
 */
import type { Context } from '../../area';
import { ok, type On, refuse } from '../../http';
import { masMinutos } from '../../madrid';
import { plano } from '../../plano';
import { type DemoMatricula, type Modelo, nuevaClase } from './modelo';
import { cerrada, conClase, enPasado, rechazo, sinSaldo, solape } from './reglas';

const CLASE = '/mobile/profesor/clases/:id';

/**
 * Derives the same number for a person on each call, so a search by it keeps working. Person 501
 * gives 47340031, which leaves 5 when divided by 23 and so takes the letter M. The result has
 * eight digits for ids up to 1207.
 */
function dniDe(personaId: number) {
  const numero = 10_000_000 + personaId * 74_531;
  return `${numero}${'TRWAGMYFPDXBNJZSQVHLCKE'[numero % 23]}`;
}

/** Booking a class, and giving one to another student. */
export function reservas(on: On, { now }: Context, modelo: Modelo) {
  const matriculas = () =>
    modelo.alumnos.flatMap((alumno) => alumno.matriculas.map((matricula) => ({ alumno, matricula })));
  // With no vehicle, or one not in the model, every licence fits.
  const sirve = (vehiculoId: number | null, { permiso }: DemoMatricula) =>
    modelo.vehiculos.find(({ id }) => id === vehiculoId)?.permisos.includes(permiso) ?? true;
  const incompatible = rechazo(
    409,
    'CARNET_INCOMPATIBLE',
    'El carnet del alumno no es compatible con el vehículo.',
  );

  // The last vehicle is that of the instructor's latest class to have started, and undefined if
  // none has. The sort works on the filtered copy.
  on('GET', '/mobile/clases', ({ session }) =>
    ok({
      vehiculos: modelo.vehiculos.map(({ id, ...vehiculo }) => ({ id_vehiculo: id, ...vehiculo })),
      ultimoVehiculoId: modelo.clases
        .filter(({ identidadId, inicio }) => identidadId === session.identidadId && inicio < now())
        .sort((a, b) => +b.inicio - +a.inicio)[0]?.vehiculoId,
    }),
  );

  on('POST', '/mobile/profesor/clases', ({ session, body }) => {
    const alumno = modelo.alumnos.find(({ personaId }) => personaId === body.alumnoPersonaId);
    // An unknown student ends here too: undefined never equals the session's profile, so the
    // answer is the same 403.
    if (alumno?.identidadId !== session.identidadId)
      return rechazo(403, 'ALUMNO_NO_ASIGNADO', 'Este alumno no está asignado a ti.');
    // Without a `matriculaId` each id is compared with itself and all enrolments remain. Student
    // 501 then has one and goes on, while 504 has two and the app must say which.
    const suyas = alumno.matriculas.filter(({ id }) => id === (body.matriculaId ?? id));
    if (suyas.length > 1) return refuse(400, 'El alumno tiene varias matrículas activas: indica matriculaId');
    const [matricula] = suyas;
    if (!matricula) return rechazo(409, 'EXPEDIENTE_INACTIVO', 'El alumno no tiene una matrícula activa.');
    const inicio = new Date(body.inicio);
    if (Number.isNaN(+inicio) || !(body.duracionMin > 0)) return refuse(400, 'El horario no es válido');
    if (!sirve(body.vehiculoId, matricula)) return incompatible;

    const clase = {
      identidadId: alumno.identidadId,
      alumnoId: alumno.personaId,
      matriculaId: matricula.id,
      vehiculoId: body.vehiculoId,
      inicio,
      fin: masMinutos(inicio, body.duracionMin),
      tipo: body.tipoClase,
    };
    // The first refusal ends the chain, and the class is added only in the last step. An overlap
    // cannot be confirmed away, unlike a past start or an empty balance.
    return (
      solape(modelo, clase) ||
      (!body.confirmarEnPasado && enPasado(inicio, now())) ||
      (!body.confirmarSinSaldo && sinSaldo(modelo, clase)) ||
      ok({ ok: true, claseId: nuevaClase(modelo, clase).id })
    );
  });

  // Offers students of all instructors, without the enrolment that already has the class and those
  // that do not fit its vehicle. Name and number are searched as one text, and both sides pass
  // through `plano` so that they compare in the same form.
  on(
    'GET',
    `${CLASE}/alumnos-elegibles`,
    conClase(modelo, (clase, { query }) =>
      ok({
        alumnos: matriculas()
          .filter(({ matricula }) => matricula.id !== clase.matriculaId && sirve(clase.vehiculoId, matricula))
          .map(({ alumno, matricula }) => ({
            matricula_id: matricula.id,
            nombre: alumno.nombre,
            permiso_codigo: matricula.permiso,
            dni_nie: dniDe(alumno.personaId),
            saldo_clases: matricula.saldo,
          }))
          .filter(({ nombre, dni_nie }) => plano(`${nombre} ${dni_nie}`).includes(plano(query.q ?? '')))
          .sort((a, b) => a.nombre.localeCompare(b.nombre, 'es')),
      }),
    ),
  );

  on(
    'POST',
    `${CLASE}/reasignar`,
    conClase(modelo, (clase, { body }) => {
      const elegido = matriculas().find(({ matricula }) => matricula.id === body.matriculaId);
      if (!elegido) return refuse(404, 'Matrícula no encontrada');
      if (cerrada(clase)) return rechazo(409, 'SOLO_LECTURA', 'La clase está firmada o bloqueada.');
      // The app may have shown the slot as given up while someone else took it; this keeps the
      // second request from replacing that student.
      if (body.esperabaLiberada && !clase.liberada)
        return rechazo(409, 'YA_OCUPADA', 'El hueco ya tiene alumno.');
      if (!sirve(clase.vehiculoId, elegido.matricula)) return incompatible;
      const cambio = { alumnoId: elegido.alumno.personaId, matriculaId: elegido.matricula.id };
      // Measured against the end, so a class that is under way can still change hands. The balance
      // checked is that of the new enrolment.
      const negativa = enPasado(clase.fin, now()) || (!body.confirmarSinSaldo && sinSaldo(modelo, cambio));
      if (negativa) return negativa;
      // The reminder went to the former student, so it is cleared for the new one. Time,
      // instructor, vehicle and `estado` stay as they were, which is why no overlap is looked for.
      Object.assign(clase, cambio, { liberada: false, recordadaAt: null });
      return ok({ ok: true });
    }),
  );
}
