/*
 * Registers the odometer reading that ends a class and serves its photo. A reading may take two
 * calls: a photo is stored and answered with an estimate, and the confirmed value comes in a
 * second call that names the photo. Before storing, the value is compared with the car's last km
 * and with the recorded route. A stored reading can raise the car's km and complete the closing of
 * the class.
 */
import type { Area } from '../../area';
import { type Answer, ok, refuse } from '../../http';
import { agenda } from '../agenda';
import { CLASES } from '../agenda/demo';
import type { DemoClase } from '../agenda/modelo';
import { conClase } from '../agenda/reglas';
import { vehiculos } from '../vehiculos';
import { fotoDeOdometro } from '../vehiculos/dibujos';
import { sha256 } from './huella';
import { inicios } from './inicio';
import { longitud, recorridos } from './recorridos';

const KM = '/mobile/profesor/clases/:id/km';
/** The platform cannot read a photo here: it takes it for so many km above the departure. */
const KM_DE_UNA_CLASE = 18;
/** Odometer and route may differ by so much. */
const TOLERANCIA_M = 10_000;

interface Registro {
  tipo: 'lectura';
  kmSalida: number;
  valor: number;
  fotoFileId: string | null;
}

/**
 * The key is class id, instant and the first 8 hex digits of a hash over tag and instant. The
 * instant is cut out between the id and the last 9 characters (dash plus digits), then the whole
 * key is rebuilt and compared, so a key made for valor-50018 fails for another value.
 */
function claveValida(claseId: number, tag: string, clave: unknown) {
  const instante = String(clave).slice(`${claseId}-`.length, -9);
  return clave === `${claseId}-${instante}-${sha256(tag + instante).slice(0, 8)}`;
}

/** The odometer at the start and at the end of a class. Its data: the records, by class. */
export const kmClases = ((on, { of }) => {
  const modelo = of(agenda);
  const cocheDe = ({ vehiculoId }: DemoClase) =>
    of(vehiculos).vehiculos.find(({ id_vehiculo }) => id_vehiculo === vehiculoId);
  const fotos = new Map<string, Answer>();
  const registros = new Map<number, Registro>();

  function guardarFoto(bytes: Buffer, type: string) {
    const id = `km-${fotos.size + 1}`;
    fotos.set(id, ok(bytes, { 'content-type': type }));
    return id;
  }

  // The classes that were closed before today's clock end where the odometer stands now.
  const atras = new Map<number | null, number>();
  // Goes from the latest class to the earliest, so that each car's chain of readings is built
  // backwards from its present km.
  for (const clase of modelo.clases.toSorted((a, b) => +b.fin - +a.fin)) {
    const coche = cocheDe(clase);
    if (!coche || !clase.asistencia || clase.cierrePendiente) continue;
    const valor = atras.get(clase.vehiculoId) ?? coche.km;
    // Each class covers 6 to 12 km, by its id. With the car at 50000, class 10 starts at 50000 - 6
    // - 3 = 49991, and the car's previous closed class ends there.
    const kmSalida = valor - 6 - (clase.id % 7);
    atras.set(clase.vehiculoId, kmSalida);
    const foto = clase.id === CLASES.firmada ? fotoDeOdometro(valor) : null;
    registros.set(clase.id, {
      tipo: 'lectura',
      kmSalida,
      valor,
      fotoFileId: foto && guardarFoto(foto.bytes, foto.type),
    });
  }

  on(
    'GET',
    KM,
    conClase(modelo, (clase) => {
      const coche = cocheDe(clase);
      const inicio = of(inicios).get(clase.id);
      return ok({
        vehiculo: coche
          ? {
              id: coche.id_vehiculo,
              nombre: `${coche.marca} ${coche.modelo}`,
              matricula: coche.matricula,
              km_actual: coche.km,
            }
          : null,
        ya_registrado: registros.has(clase.id),
        inicio: inicio ? { km_salida: inicio.km_salida } : null,
        registro_existente: registros.get(clase.id) ?? null,
      });
    }),
  );

  on(
    'GET',
    `${KM}/foto`,
    conClase(modelo, ({ id }) => fotos.get(registros.get(id)?.fotoFileId ?? '') ?? refuse(404, 'SIN_FOTO')),
  );

  on(
    'POST',
    KM,
    conClase(modelo, (clase, { body = {} }) => {
      const { foto_base64, valor_confirmado: valor, km_salida: kmSalida, foto_file_id = null } = body;
      const coche = cocheDe(clase);
      if (!coche) return refuse(409, 'SIN_VEHICULO');
      if (!claveValida(clase.id, foto_base64 ? 'foto' : `valor-${valor}`, body.idempotency_key))
        return refuse(400, 'CLAVE_INVALIDA');
      if (!Number.isInteger(kmSalida) || kmSalida < 1) return refuse(400, 'KM_INVALIDO');
      if (registros.has(clase.id)) return refuse(409, 'YA_REGISTRADO');

      // A photo is kept, but no reading is registered yet. With a departure of 50000 the estimate
      // is 50018; if the car already stands at 50020, the reason given is monotonia.
      if (foto_base64) {
        const valor_ia = kmSalida + KM_DE_UNA_CLASE;
        return ok({
          requiere_confirmacion: true,
          motivo: valor_ia < coche.km ? 'monotonia' : 'verificacion',
          valor_ia,
          ultima_lectura: coche.km,
          confianza: 0.96,
          foto_file_id: guardarFoto(Buffer.from(foto_base64, 'base64'), 'image/jpeg'),
        });
      }
      if (!Number.isInteger(valor) || valor < kmSalida) return refuse(400, 'KM_INVALIDO');
      // fuente has to agree with the photo id: foto when that id was stored here, manual when it
      // is null or unknown.
      if (body.fuente !== (fotos.has(foto_file_id) ? 'foto' : 'manual'))
        return refuse(400, 'FUENTE_INVALIDA');
      if (valor < coche.km && !body.excepcion_monotonia)
        return refuse(409, 'MONOTONIA', { ultima_lectura: coche.km });

      const traza = (of(recorridos).get(clase.id) ?? []).flatMap(({ puntos }) => puntos);
      const coherencia = {
        dist_gps_m: Math.round(longitud(traza)),
        delta_odometro_m: (valor - kmSalida) * 1000,
      };
      // Needs at least two points to compare. 15 km on the odometer against 4200 m of route differ
      // by 10800 m and ask for confirmation; exactly 10000 m passes.
      const noCuadra =
        traza.length > 1 && Math.abs(coherencia.delta_odometro_m - coherencia.dist_gps_m) > TOLERANCIA_M;
      // Nothing is stored yet; the same reading goes through when sent again with
      // coherencia_avisada.
      if (noCuadra && !body.coherencia_avisada)
        return ok({ requiere_confirmacion: true, motivo: 'coherencia_gps', coherencia });

      registros.set(clase.id, { tipo: 'lectura', kmSalida, valor, fotoFileId: foto_file_id });
      // An accepted exception may lie below the car's km, and max keeps it from turning the
      // odometer back.
      coche.km = Math.max(coche.km, valor);
      if (clase.cierrePendiente === 'km') clase.cierrePendiente = null;
      return ok({ ok: true, valor });
    }),
  );

  return registros;
}) satisfies Area;
