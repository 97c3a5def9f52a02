import type { Context } from '../../area';
import { ok, type On, refuse } from '../../http';
import { horaDe, instante, masMinutos, timestamp } from '../../madrid';
import { type DemoClase, type Modelo, nuevaClase } from './modelo';
import { cerrada, conClase, enPasado, rechazo, sinSaldo, solape } from './reglas';

const CLASE = '/mobile/profesor/clases/:id';
const DESTINO_INVALIDO = refuse(400, 'Fecha de destino no válida');

const dos = (numero: unknown) => String(numero).padStart(2, '0');

/** A destination is a time on the school's clock; without an hour it is the class's own. */
function destino(clase: DemoClase, body: any, minutos = (+clase.fin - +clase.inicio) / 60_000) {
  const { fecha_destino: dia, hora_destino: hora, minuto_destino: minuto = 0 } = body;
  const inicio = instante(dia, hora === undefined ? horaDe(clase.inicio) : `${dos(hora)}:${dos(minuto)}`);
  return Number.isNaN(+inicio) || !(minutos > 0) ? null : { inicio, fin: masMinutos(inicio, minutos) };
}

/** Moving and copying a class, its vehicle and its pickup place. */
export function cambios(on: On, { now }: Context, modelo: Modelo) {
  on(
    'POST',
    `${CLASE}/reprogramar`,
    conClase(modelo, (clase, { body }) => {
      const franja = destino(clase, body, body.duracion_min);
      if (!franja) return DESTINO_INVALIDO;
      // A class that was given may still be put down to the vehicle in which it was.
      const soloVehiculo = 'vehiculo_id' in body && +franja.inicio === +clase.inicio;
      if (cerrada(clase) && !soloVehiculo)
        return rechazo(409, 'SOLO_LECTURA', 'La clase está firmada o bloqueada.');
      const cambiada = {
        ...clase,
        ...franja,
        vehiculoId: body.vehiculo_id ?? clase.vehiculoId,
        tipo: 'tipo_clase' in body ? body.tipo_clase : clase.tipo,
      };
      const movida = +franja.inicio !== +clase.inicio;
      const negativa =
        (movida && enPasado(franja.inicio, now())) ||
        (movida && !body.confirmar_sin_saldo && sinSaldo(modelo, clase)) ||
        (!body.confirmar_conflicto && solape(modelo, cambiada));
      if (negativa) return negativa;
      Object.assign(clase, cambiada);
      return ok({ ok: true });
    }),
  );

  on(
    'POST',
    `${CLASE}/copiar`,
    conClase(modelo, (clase, { body }) => {
      const franja = destino(clase, body);
      if (!franja) return DESTINO_INVALIDO;
      const { identidadId, alumnoId, matriculaId, vehiculoId, tipo, ubicacion } = clase;
      const copia = { identidadId, alumnoId, matriculaId, vehiculoId, tipo, ubicacion, ...franja };
      const negativa = enPasado(franja.inicio, now()) ?? solape(modelo, copia);
      if (negativa) return negativa;
      return ok({
        clase_id: String(nuevaClase(modelo, copia).id),
        fecha_hora_inicio: timestamp(franja.inicio),
      });
    }),
  );

  on(
    'PATCH',
    `${CLASE}/ubicacion`,
    conClase(modelo, (clase, { body }) => {
      if (typeof body.ubicacion_recogida !== 'string') return refuse(400, 'Ubicación no válida');
      clase.ubicacion = body.ubicacion_recogida || null;
      return ok({ ok: true });
    }),
  );
}
