/*
 * Lists, creates and pauses or resumes offers held in one shared Bolsa object, whose array the
 * handlers change in place. Creation passes a chain of refusals before anything is stored, so a
 * refused request leaves the array as it was.
 */
import { ok, type On, refuse } from '../../http';
import {
  adherido,
  BOLSA,
  type Bolsa,
  type DemoOferta,
  franquiciaDe,
  ofertaDe,
  rangoDe,
  siguienteId,
} from './modelo';

/**
 * The order carries meaning: an offer is refused when its rank stands before techo here. With
 * techo gold, platinum (0 < 1) is refused, while gold and vip pass.
 */
const RANGOS = ['platinum', 'gold', 'vip'];

function bienFormada({ sombrero, zonas, plazo_dias, plazas_total, precio_clase }: Record<string, any>) {
  // An adscrito offer must bring no price, since it takes the franchise's later; an independiente
  // one needs a price above zero. Any other sombrero fails.
  const precioBien =
    sombrero === 'adscrito' ? precio_clase === undefined : sombrero === 'independiente' && precio_clase > 0;
  return precioBien && zonas?.length > 0 && Number.isInteger(plazo_dias) && plazas_total >= 1;
}

export function ofertas(on: On, bolsa: Bolsa) {
  on(
    'GET',
    `${BOLSA}/ofertas`,
    adherido(bolsa, () =>
      ok({
        ofertas: bolsa.ofertas.map((oferta) => ({
          ...oferta,
          precio_clase: oferta.precio_clase?.toFixed(2) ?? null,
          rango: rangoDe(oferta.plazo_dias),
        })),
      }),
    ),
  );

  on(
    'POST',
    `${BOLSA}/ofertas`,
    adherido(bolsa, ({ body = {} }) => {
      if (!bienFormada(body)) return refuse(400, 'datos_invalidos');
      const { activar, pin, ...datos } = body;
      const independiente = datos.sombrero === 'independiente';
      const franquicia = franquiciaDe(bolsa, datos.prestadora_franquicia_id);
      if (!franquicia?.permisos.some(({ id }) => id === datos.permiso_id))
        return refuse(403, 'sin_adscripcion');
      if (independiente && !bolsa.propia?.numeracion_ok) return refuse(409, 'sin_numeracion_dgt');
      if (RANGOS.indexOf(rangoDe(datos.plazo_dias)) < RANGOS.indexOf(bolsa.techo))
        return refuse(409, 'rango_supera_techo');

      const parecidas = bolsa.ofertas.filter(
        (una) => una.prestadora_franquicia_id === franquicia.id && una.permiso_id === datos.permiso_id,
      );
      if (parecidas.some((una) => una.plazo_dias === datos.plazo_dias))
        return refuse(409, 'oferta_duplicada');
      // Undercutting a similar offer needs the pin. A stored null price compares as 0, so a price
      // above zero never undercuts it.
      const rebaja = independiente && parecidas.some((una) => datos.precio_clase < una.precio_clase!);
      if (rebaja && pin !== bolsa.pin) return refuse(403, pin ? 'pin_invalido' : 'pin_requerido');

      // datos is spread after the default price, so a sent price wins, and before id, estado and
      // plazas_libres, so the body can't set those.
      const oferta: DemoOferta = {
        precio_clase: bolsa.adscritas.find((una) => una === franquicia)?.precio_clase ?? null,
        ...datos,
        id: siguienteId(bolsa.ofertas),
        estado: activar ? 'activa' : 'pausada',
        plazas_libres: datos.plazas_total,
      };
      bolsa.ofertas.unshift(oferta);
      return { status: 201, body: { id: oferta.id } };
    }),
  );

  on(
    'PATCH',
    `${BOLSA}/ofertas/:id`,
    adherido(bolsa, ({ params, body }) => {
      const oferta = ofertaDe(bolsa, Number(params.id));
      if (!oferta) return refuse(404, 'no_encontrada');
      if (!['activa', 'pausada'].includes(body?.estado)) return refuse(400, 'datos_invalidos');
      if (body.estado === 'activa' && oferta.plazas_libres <= 0) return refuse(409, 'sin_plazas');
      oferta.estado = body.estado;
      return ok({ ok: true });
    }),
  );
}
