import { type Answer, ok, refuse } from '../../http';
import type { DemoVehiculo } from './flota';
import { BASE, type Garaje } from './garaje';

/** An audit within so many km of the book agrees with it. */
const TOLERANCIA_KM = 10;

const esKm = (km: unknown): km is number => Number.isInteger(km) && (km as number) >= 0;

/** Km readings, and audits: first the photo, which is read, and then the figure that was confirmed. */
export function rutasKilometros({ onVehiculo, guardar, servir, ficheros, dia }: Garaje) {
  onVehiculo('POST', `${BASE}/:id/km`, (vehiculo, { body }) => {
    if (!esKm(body?.km) || body.forzar === false) return refuse(400, 'km_invalido');
    if (body.km < vehiculo.km && !body.forzar)
      return refuse(409, 'El km es menor que el vigente', { code: 'km_retroceso', actual: vehiculo.km });
    vehiculo.km = body.km;
    return ok({ km_vigente: vehiculo.km });
  });

  onVehiculo('GET', `${BASE}/:id/auditoria`, ({ auditoria }) =>
    ok({
      ultima_auditoria: auditoria && {
        fecha: auditoria.fecha,
        km: auditoria.km,
        tiene_foto: auditoria.file_id !== null,
      },
    }),
  );
  onVehiculo('GET', `${BASE}/:id/auditoria/foto`, ({ auditoria }) => servir(auditoria?.file_id));

  const leer = ({ km }: DemoVehiculo, base64: string) =>
    ok({
      foto_file_id: guardar({ bytes: Buffer.from(base64, 'base64') }),
      valor_ia: km + 4,
      confianza: 0.97,
      parcial_detectado: false,
      motivo: 'verificacion',
    });

  function confirmar(vehiculo: DemoVehiculo, km: unknown, file_id: string) {
    if (!ficheros.has(file_id)) return refuse(400, 'FOTO_REQUERIDA');
    if (!esKm(km)) return refuse(400, 'km_invalido');
    const referencia_km = vehiculo.km;
    const desviacion = km - referencia_km;
    Object.assign(vehiculo, { km, auditoria: { fecha: dia(), km, file_id } });
    return ok({
      auditoria: { km, referencia_km, desviacion, cuadra: Math.abs(desviacion) <= TOLERANCIA_KM },
      anomalias_consolidadas: 0,
    });
  }

  const respondidas = new Map<string, Answer>();
  onVehiculo('POST', `${BASE}/:id/auditoria`, (vehiculo, { body }) => {
    const clave = body?.idempotency_key;
    if (body?.fuente !== 'foto' || !/^aud-\d+-\d+-[0-9a-f]{8}$/.test(clave))
      return refuse(400, 'auditoria_invalida');
    const respuesta =
      respondidas.get(clave) ??
      (body.foto_base64
        ? leer(vehiculo, body.foto_base64)
        : confirmar(vehiculo, body.valor_confirmado, body.foto_file_id));
    respondidas.set(clave, respuesta);
    return respuesta;
  });
}
