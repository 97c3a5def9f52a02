/*
 * Records when a class was started, with its km and whether GPS is active, and reports that state
 * back. The map kept here is also the area's data, where the odometer area looks up the departure
 * km.
 */
import type { Area } from '../../area';
import { ok, refuse } from '../../http';
import { agenda } from '../agenda';
import { conClase } from '../agenda/reglas';
import { recorridos } from './recorridos';

const INICIO = '/mobile/profesor/clases/:id/inicio';

interface DemoInicio {
  at: string;
  km_salida: number;
  gps_activo: boolean;
  idempotency_key: string;
}

/** The start of a class with its departure km, by class. */
export const inicios = ((on, { now, of }) => {
  const modelo = of(agenda);
  const porClase = new Map<number, DemoInicio>();

  on(
    'GET',
    INICIO,
    conClase(modelo, ({ id, estado }) => {
      const inicio = porClase.get(id);
      // Recording counts as ended once some segment of the route carries cerrar, whichever it is.
      const cerrado = of(recorridos)
        .get(id)
        ?.some(({ cerrar }) => cerrar);
      return ok({
        iniciada: Boolean(inicio),
        inicio: inicio ? { at: inicio.at, km_salida: inicio.km_salida } : null,
        grabando: Boolean(inicio?.gps_activo) && !cerrado && estado !== 'cancelada',
      });
    }),
  );

  on(
    'POST',
    INICIO,
    conClase(modelo, (clase, { body }) => {
      const { km_salida, gps_activo, idempotency_key } = body ?? {};
      if (!Number.isInteger(km_salida) || km_salida < 1) return refuse(400, 'KM_INVALIDO');
      if (typeof gps_activo !== 'boolean' || !idempotency_key) return refuse(400, 'cuerpo_invalido');
      if (clase.estado === 'cancelada') return refuse(409, 'CLASE_CANCELADA');
      const anterior = porClase.get(clase.id);
      // A retry with the same key succeeds and leaves the first record as it was, even if its km
      // differ; another key is refused as a second start.
      if (anterior)
        return anterior.idempotency_key === idempotency_key ? ok({ ok: true }) : refuse(409, 'YA_INICIADA');
      porClase.set(clase.id, { at: now().toISOString(), km_salida, gps_activo, idempotency_key });
      return ok({ ok: true });
    }),
  );

  return porClase;
}) satisfies Area;
