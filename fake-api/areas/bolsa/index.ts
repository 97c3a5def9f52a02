import type { Context } from '../../area';
import { ok, type On } from '../../http';
import { demo } from './demo';
import { BOLSA, pendientes } from './modelo';

/** The job board between instructors and the schools' waiting lists. */
export function bolsa(on: On, context: Context) {
  const datos = demo(context.now());

  on('GET', `${BOLSA}/estado`, ({ session }) => {
    if (session.identidadId !== datos.identidadId) return ok({ adherido: false });
    return ok({
      adherido: true,
      candidatos_pendientes: pendientes(datos).length,
      techo_rango: datos.techo,
      techo_reducido_hasta: datos.techoReducidoHasta,
      cumplidos_seguidos: datos.seguidos,
      comision_red_pct: 5,
      permisos_acreditados: datos.propia?.permisos ?? [],
      franquicia_propia: datos.propia,
      franquicias_adscritas: datos.adscritas,
    });
  });

  return datos;
}
