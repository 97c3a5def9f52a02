/*
 * Sets up the job board: it creates one state and hands that same object to the offer, candidate
 * and contract routes, so a change made by one is seen by the others. It answers the status and
 * reputation itself, computing both from the current state at each request. The state is also
 * returned to the caller.
 */
import type { Context } from '../../area';
import { ok, type On } from '../../http';
import { candidatos } from './candidatos';
import { contratos } from './contratos';
import { demo } from './demo';
import { adherido, BOLSA, type Bolsa, pendientes, vivo } from './modelo';
import { ofertas } from './ofertas';

const techoDe = ({ techo, techoReducidoHasta, seguidos }: Bolsa) => ({
  techo_rango: techo,
  techo_reducido_hasta: techoReducidoHasta,
  cumplidos_seguidos: seguidos,
});

function reputacion(datos: Bolsa) {
  // Contracts still to be decided, or cancelled with cause, do not count. Of the six starting
  // contracts four remain, and three are fulfilled: 'cumplido_tarde' passes the prefix test,
  // 'finalizado' is renamed, and 'incumplido' fails it.
  const historial = datos.contratos
    .filter(({ estado }) => !['pendiente_firma', 'en_plazo', 'cancelado'].includes(estado))
    .map(({ nombre, limite, estado }) => ({
      alumno: nombre,
      fecha: limite,
      resultado: estado === 'finalizado' ? 'cumplido' : estado,
    }));
  return {
    ...techoDe(datos),
    plazos: {
      cumplidos: historial.filter(({ resultado }) => resultado.startsWith('cumplido')).length,
      total: historial.length,
    },
    aptos_primera_pct: 66.7,
    clases_firmadas: datos.contratos.reduce((suma, { firmadas }) => suma + firmadas, 0),
    contratos_vivos: datos.contratos.filter(vivo).length,
    historial,
  };
}

/** The job board between instructors and the schools' waiting lists. */
export function bolsa(on: On, context: Context) {
  const datos = demo(context.now());

  on('GET', `${BOLSA}/estado`, ({ session }) => {
    if (session.identidadId !== datos.identidadId) return ok({ adherido: false });
    return ok({
      adherido: true,
      candidatos_pendientes: pendientes(datos).length,
      ...techoDe(datos),
      comision_red_pct: 5,
      permisos_acreditados: datos.propia?.permisos ?? [],
      franquicia_propia: datos.propia,
      franquicias_adscritas: datos.adscritas,
    });
  });

  on(
    'GET',
    `${BOLSA}/reputacion`,
    adherido(datos, () => ok(reputacion(datos))),
  );

  ofertas(on, datos);
  candidatos(on, context, datos);
  contratos(on, context, datos);
  return datos;
}
