/*
 * Changes the state of a single class: confirmed, cancelled, reminded, or marked as a no-show and
 * back. Each route goes through `conClase`, which finds the class and checks its owner before the
 * handler runs. Handlers test their conditions first and then change the shared model in place, so
 * a refusal leaves it as it was. Only the two no-show routes move a balance, one taking a class
 * and the other returning it.
 */
import type { Context } from '../../area';
import { ok, type On, refuse } from '../../http';
import { diaDe, horaDe } from '../../madrid';
import { alumnoDe, type DemoClase, matriculaDe, type Modelo } from './modelo';
import { cerrada, conClase } from './reglas';

const CLASE = '/mobile/profesor/clases/:id';
const SIN_TELEFONO = 'El alumno no tiene teléfono.';
/** For so long after its start an instructor may take a no-show back. */
const PLAZO_DESHACER_MS = 24 * 3_600_000;

/** Confirming, cancelling and reminding a class, and the student who did not come. */
export function estados(on: On, { now }: Context, modelo: Modelo) {
  const post = (sufijo: string, handler: Parameters<typeof conClase>[1]) =>
    on('POST', CLASE + sufijo, conClase(modelo, handler));
  const conTelefono = (clase: DemoClase) => Boolean(alumnoDe(modelo, clase)?.telefono);
  // The student's next open class on the same day, with whichever instructor, or undefined if
  // there is none. Filtering makes a new array, so the sort leaves the order of `modelo.clases`
  // alone.
  const siguienteDe = (clase: DemoClase) =>
    modelo.clases
      .filter((otra) => otra.alumnoId === clase.alumnoId && !cerrada(otra) && !otra.liberada)
      .filter((otra) => otra.inicio > clase.inicio && diaDe(otra.inicio) === diaDe(clase.inicio))
      .sort((a, b) => +a.inicio - +b.inicio)[0];

  // Reports failure in its result and not as a refusal, because it runs when the cancellation has
  // already been made.
  function recordarSiguiente(clase: DemoClase, id: number) {
    const siguiente = siguienteDe(clase);
    // The app names the class it showed as next. If that one has since been cancelled, closed or
    // freed, or an earlier one has come in between, no reminder is recorded. This also covers
    // there being no next class.
    if (siguiente?.id !== id) return { enviado: false, motivo: 'ya_no_es_la_siguiente' };
    if (!conTelefono(siguiente))
      return { enviado: false, hora: horaDe(siguiente.inicio), motivo: SIN_TELEFONO };
    siguiente.recordadaAt = now();
    return { enviado: true, hora: horaDe(siguiente.inicio) };
  }

  post('/confirmar', (clase) => {
    if (clase.estado !== 'planificada') return refuse(409, 'La clase ya no está pendiente de confirmar');
    clase.estado = 'confirmada';
    return ok({ ok: true });
  });

  post('/cancelar', (clase, { body }) => {
    if (typeof body.motivo !== 'string') return refuse(400, 'Falta el motivo');
    if (cerrada(clase)) return refuse(409, 'La clase ya no se puede cancelar');
    // The cancellation stands even when the message or the reminder below cannot be sent; the
    // answer tells of each separately.
    clase.estado = 'cancelada';
    return ok({
      ok: true,
      whatsapp: body.avisar_whatsapp
        ? conTelefono(clase)
          ? { ok: true }
          : { ok: false, error: SIN_TELEFONO }
        : undefined,
      recordatorio: body.recordatorioClaseId ? recordarSiguiente(clase, body.recordatorioClaseId) : undefined,
    });
  });

  on(
    'GET',
    `${CLASE}/siguiente-mismo-dia`,
    conClase(modelo, (clase) => {
      // For the demo class at 11:00 this is the same student's class at 17:00. When there is none,
      // `siguiente` is undefined in the answer.
      const siguiente = siguienteDe(clase);
      const profesor = modelo.profesores.find(({ identidadId }) => identidadId === siguiente?.identidadId);
      return ok({
        siguiente: siguiente && {
          claseId: siguiente.id,
          hora: horaDe(siguiente.inicio),
          profesor: profesor?.nombre ?? null,
          recordadaAt: siguiente.recordadaAt,
        },
      });
    }),
  );

  post('/recordatorio-whatsapp', (clase, { body }) => {
    if (!['sin', '1h', '2h', '4h'].includes(body.plazo)) return refuse(400, 'Plazo no válido');
    if (!conTelefono(clase)) return refuse(422, SIN_TELEFONO);
    clase.recordadaAt = now();
    return ok({ ok: true });
  });

  post('/no-show', (clase) => {
    // A class that is finished but has no attendance may still be marked; one that has not begun
    // may not.
    if (clase.asistencia || clase.estado === 'cancelada' || clase.estadoAlumno || clase.inicio > now())
      return refuse(409, 'La clase no admite marcarse como no presentado');
    // Looked up before anything changes, so that a class without an enrolment is refused and not
    // left half marked.
    const matricula = matriculaDe(modelo, clase);
    if (!matricula) return refuse(422, 'Matrícula no resuelta');
    // The car may have been driven to the meeting place.
    const cierrePendiente = clase.vehiculoId === null ? null : 'km';
    Object.assign(clase, { estado: 'finalizada', estadoAlumno: 'no_show', cierrePendiente });
    // The balance may go below zero: from 0 it becomes -1, and `en_deuda` is true.
    matricula.saldo -= 1;
    return ok({ saldo_restante: matricula.saldo, en_deuda: matricula.saldo < 0 });
  });

  post('/no-show/revertir', (clase) => {
    if (clase.estadoAlumno !== 'no_show') return refuse(409, 'La clase no está marcada');
    // Counted from the start of the class, not from the moment it was marked; exactly 24 hours is
    // still accepted.
    if (+now() - +clase.inicio > PLAZO_DESHACER_MS) return refuse(403, 'Fuera de plazo');
    // The class comes back as confirmed whatever state it had before the mark, and the pending
    // kilometres are dropped with it.
    Object.assign(clase, { estado: 'confirmada', estadoAlumno: null, cierrePendiente: null });
    const matricula = matriculaDe(modelo, clase);
    if (matricula) matricula.saldo += 1;
    return ok({ saldo_restante: matricula?.saldo ?? 0 });
  });
}
