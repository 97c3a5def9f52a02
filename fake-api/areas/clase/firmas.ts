/*
 * Takes the student's signature and then the teacher's, and moves the class towards its closing.
 * onFirma wraps both routes: it checks the picture and the key, replays an earlier answer, and
 * only then runs the step. The steps write to the class objects of the agenda's model, and the
 * second needs the asistencia that the first leaves there.
 */
import type { Area } from '../../area';
import { type Answer, ok, refuse } from '../../http';
import { timestamp } from '../../madrid';
import { agenda } from '../agenda';
import { type DemoClase, matriculaDe } from '../agenda/modelo';
import { conClase } from '../agenda/reglas';
import { firmaValida } from './huella';

/** The two signatures that close a class. A key that was seen before gets the answer that it got then. */
export const firmasClases = ((on, { now, of }) => {
  const modelo = of(agenda);
  const respondidas = new Map<string, object>();

  const onFirma = (ruta: string, firmar: (clase: DemoClase, hash: string) => Answer) =>
    on(
      'POST',
      `/mobile/profesor/clases/:id/${ruta}`,
      conClase(modelo, (clase, { body }) => {
        const { firma_base64, sha256_client, signed_at_client, idempotency_key } = body ?? {};
        // This must come first: passing it proves that sha256_client is a string, which the slice
        // below relies on.
        if (!firmaValida(firma_base64, sha256_client, signed_at_client))
          return refuse(422, 'HASH_NO_COINCIDE', { message: 'La firma ha llegado dañada.' });
        if (idempotency_key !== `${clase.id}-${signed_at_client}-${sha256_client.slice(0, 8)}`)
          return refuse(400, 'CLAVE_INVALIDA');
        // Looked up before the step runs, since a repeated signature would otherwise be refused as
        // already signed. The route is part of the map's key, so the two signatures don't mix.
        const anterior = respondidas.get(ruta + idempotency_key);
        if (anterior) return ok({ ...anterior, replay: true });
        const respuesta = firmar(clase, sha256_client);
        // Refusals aren't kept, so the same key can be tried again once the cause is gone.
        if (respuesta.status === 200) respondidas.set(ruta + idempotency_key, respuesta.body as object);
        return respuesta;
      }),
    );

  onFirma('asistencia', (clase, firma_sha256) => {
    if (clase.estado === 'cancelada')
      return refuse(409, 'CLASE_CANCELADA', { message: 'La clase está cancelada.' });
    if (clase.asistencia) return refuse(409, 'YA_FIRMADA', { message: 'La clase ya está firmada.' });
    clase.asistencia = { firma_file_id: 70_000 + clase.id, firma_sha256, registrada_at: timestamp(now()) };
    Object.assign(clase, {
      estado: 'finalizada',
      estadoAlumno: 'asistio',
      cierrePendiente: 'firma_profesor',
    });
    const matricula = matriculaDe(modelo, clase);
    // A replay doesn't get here and asistencia now blocks a second signature, so the balance drops
    // once per class.
    if (matricula) matricula.saldo -= 1;
    return ok({
      ok: true,
      siguiente_paso: 'firma_profesor',
      ...(!matricula && { warning: 'SIN_MATRICULA' }),
    });
  });

  onFirma('firma-profesor', (clase) => {
    const { asistencia } = clase;
    if (!asistencia) return refuse(409, 'FALTA_FIRMA_ALUMNO');
    if (asistencia.firma_profesor_file_id) return refuse(409, 'YA_FIRMADO');
    Object.assign(asistencia, {
      firma_profesor_file_id: 80_000 + clase.id,
      firma_profesor_at: timestamp(now()),
    });
    // With a vehicle the odometer reading is still owed; without one the class is complete.
    clase.cierrePendiente = clase.vehiculoId ? 'km' : null;
    return ok({ ok: true, siguiente_paso: clase.cierrePendiente ?? 'completo' });
  });
}) satisfies Area;
