import { ok, refuse } from '../../http';
import { diasEntre } from '../../madrid';
import type { DemoVehiculo } from './flota';
import { BASE, type Garaje } from './garaje';

/** How a deadline stands today. */
export function vencimiento(fecha: string | null, hoy: string) {
  if (!fecha) return { dias: null, estado: 'sin_datos' };
  const dias = diasEntre(hoy, fecha);
  return { dias, estado: dias < 0 ? 'vencido' : dias <= 7 ? 'urgente' : dias <= 30 ? 'proximo' : 'ok' };
}

function avisosDe({ id_vehiculo, matricula, vto_itv, vto_seguro }: DemoVehiculo, hoy: string) {
  return [
    { tipo: 'itv', nombre: 'ITV', fecha: vto_itv },
    { tipo: 'seguro', nombre: 'Seguro', fecha: vto_seguro },
  ].flatMap(({ tipo, nombre, fecha }) => {
    const { dias, estado } = vencimiento(fecha, hoy);
    if (dias === null || estado === 'ok') return [];
    const cerrable = estado === 'proximo';
    return {
      vehiculo_id: id_vehiculo,
      tipo,
      fecha_vencimiento: fecha,
      gravedad: cerrable ? 'ambar' : 'rojo',
      fase: cerrable && tipo === 'itv' ? 'cita' : 'aviso',
      texto: `${nombre} ${matricula}: ${dias < 0 ? 'ya ha vencido' : `${dias} días`}`,
      cerrable,
    };
  });
}

/** A deadline gives a notice a month ahead; in its last week that can no longer be closed. */
export function rutasAvisos({ on, asignados, dia }: Garaje) {
  const cerradosHasta = new Map<string, string>();
  const clave = (aviso: Record<string, unknown>) =>
    [aviso.vehiculo_id, aviso.tipo, aviso.fecha_vencimiento].join();
  const todos = (vehiculos: DemoVehiculo[]) => vehiculos.flatMap((uno) => avisosDe(uno, dia()));

  on('GET', `${BASE}/avisos`, (call) =>
    ok({
      avisos: todos(asignados(call)).filter(
        (aviso) => !aviso.cerrable || (cerradosHasta.get(clave(aviso)) ?? '') <= dia(),
      ),
    }),
  );
  on('POST', `${BASE}/avisos`, (call) => {
    const aviso = todos(asignados(call)).find((uno) => clave(uno) === clave(call.body ?? {}));
    if (!aviso || Object.keys(call.body).length !== 3) return refuse(400, 'aviso_invalido');
    if (!aviso.cerrable) return refuse(409, 'aviso_fijo');
    cerradosHasta.set(clave(aviso), dia(7));
    return ok({ ok: true });
  });
}
