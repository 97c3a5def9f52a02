/*
 * Serves the list of an instructor's vehicles, the full record of one, and its drawn photo. The
 * record extends the list entry with day counts, fuel use and the histories, relying on these
 * being ordered latest first.
 */
import { ok, refuse } from '../../http';
import { fotoDeCoche } from './dibujos';
import type { DemoTicket, DemoVehiculo } from './flota';
import { BASE, type Garaje } from './garaje';
import { vencimiento } from './vencimientos';

/** Litres in 100 km between the first and the last refuel that name both. */
function consumo(tickets: DemoTicket[]) {
  const medidos = tickets.filter(({ km, litros }) => km !== null && litros !== null);
  // Tickets run from latest to oldest, so the first reading minus the last is the distance.
  const recorridos = (medidos[0]?.km ?? 0) - (medidos.at(-1)?.km ?? 0);
  // The oldest refuel is left out, as its fuel was not bought for this distance. Vehicle 301: 38.2
  // + 36.5 = 74.7 litres over 84,020 − 82,830 = 1,190 km gives 6.28.
  const litros = medidos.slice(0, -1).reduce((suma, { litros }) => suma + litros!, 0);
  // With fewer than two measured tickets the distance is 0, so the answer is null and nothing is
  // divided by zero.
  return recorridos > 0 ? ((litros * 100) / recorridos).toFixed(2) : null;
}

function enLista(vehiculo: DemoVehiculo, hoy: string) {
  const { id_vehiculo, matricula, marca, modelo, tipo_vehiculo, icono, es_por_defecto, km } = vehiculo;
  const { vto_itv, vto_seguro, color } = vehiculo;
  return {
    ...{
      id_vehiculo,
      matricula,
      marca,
      modelo,
      tipo_vehiculo,
      icono,
      es_por_defecto,
      km,
      vto_itv,
      vto_seguro,
    },
    foto_url: color && `/fotos/vehiculos/${id_vehiculo}`,
    itv_estado: vencimiento(vto_itv, hoy).estado,
    seguro_estado: vencimiento(vto_seguro, hoy).estado,
  };
}

/** The list of an instructor's vehicles, and the record and photo of each. */
export function rutasFicha({ on, onVehiculo, vehiculos, asignados, dia }: Garaje) {
  on('GET', BASE, (call) => ok({ vehiculos: asignados(call).map((uno) => enLista(uno, dia())) }));

  onVehiculo('GET', `${BASE}/:id`, (vehiculo) =>
    ok({
      ...enLista(vehiculo, dia()),
      itv_dias: vencimiento(vehiculo.vto_itv, dia()).dias,
      seguro_dias: vencimiento(vehiculo.vto_seguro, dia()).dias,
      consumo: { consumo_medio_l100: consumo(vehiculo.tickets) },
      tipos_carnet_compatibles: vehiculo.permisos,
      acciones: vehiculo.acciones,
      tickets: vehiculo.tickets,
      mantenimientos: vehiculo.mantenimientos,
      ultima_itv_resultado: vehiculo.inspecciones[0]?.resultado,
      ultima_itv_fecha: vehiculo.inspecciones[0]?.fecha_inspeccion,
      ultima_revision: vehiculo.mantenimientos[0]?.fecha,
    }),
  );

  on(
    'GET',
    '/fotos/vehiculos/:id',
    ({ params }) => {
      // An open route has no identity to go by, so it searches all vehicles and not the assigned
      // ones.
      const color = vehiculos.find(({ id_vehiculo }) => String(id_vehiculo) === params.id)?.color;
      if (!color) return refuse(404, 'not_found');
      const { bytes, type } = fotoDeCoche(color);
      return ok(bytes, { 'content-type': type });
    },
    { open: true },
  );
}
