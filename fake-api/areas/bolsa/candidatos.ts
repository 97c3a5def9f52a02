/*
 * Lists the candidates waiting for the instructor and lets each one be passed over or confirmed.
 * Both answers go through responder, which finds a candidate still pending and not expired before
 * the handler runs. Confirming turns the candidate into a contract: it takes a place of the offer
 * and puts a new entry at the front of bolsa.contratos.
 */
import type { Context } from '../../area';
import { type Answer, ok, type On, refuse } from '../../http';
import { diaDe, masDias, masMinutos, timestamp } from '../../madrid';
import {
  adherido,
  BOLSA,
  type Bolsa,
  type DemoCandidato,
  franquiciaDe,
  moverPlazas,
  ofertaDe,
  pendientes,
  rangoDe,
  siguienteId,
} from './modelo';

const RESERVA_MINUTOS = 24 * 60;

/**
 * Gives the first name alone and leaves out the phone; the full name and the number are sent once
 * the candidate is confirmed.
 */
function anonimo(bolsa: Bolsa, { id, vence, nombre, perfil, ofertaId }: DemoCandidato) {
  const { sombrero, precio_clase, plazo_dias, prestadora_franquicia_id, permiso_id } = ofertaDe(
    bolsa,
    ofertaId,
  );
  const permiso = franquiciaDe(bolsa, prestadora_franquicia_id)?.permisos.find(
    (uno) => uno.id === permiso_id,
  );
  return {
    candidatura_id: id,
    vence_at: vence.toISOString(),
    alumno: { nombre_pila: nombre.split(' ')[0], permiso: permiso?.codigo, ...perfil },
    oferta: { id: ofertaId, sombrero, precio_clase, rango: rangoDe(plazo_dias) },
  };
}

export function candidatos(on: On, { now }: Context, bolsa: Bolsa) {
  const responder = (accion: string, handler: (candidato: DemoCandidato) => Answer) =>
    on(
      'POST',
      `${BOLSA}/candidatos/:id/${accion}`,
      adherido(bolsa, ({ params }) => {
        // An unknown id, an answered candidate and an expired one all get the same 409.
        const candidato = pendientes(bolsa).find(
          ({ id, vence }) => id === Number(params.id) && vence > now(),
        );
        return candidato ? handler(candidato) : refuse(409, 'candidatura_no_pendiente');
      }),
    );

  on(
    'GET',
    `${BOLSA}/candidatos`,
    adherido(bolsa, () => ok({ candidatos: pendientes(bolsa).map((uno) => anonimo(bolsa, uno)) })),
  );

  responder('pasar', (candidato) => {
    candidato.pendiente = false;
    return ok({ ok: true });
  });

  responder('confirmar', (candidato) => {
    const { ofertaId, nombre, telefono } = candidato;
    const oferta = ofertaDe(bolsa, ofertaId);
    // Checked before anything changes, so a refused candidate stays pending and can be confirmed
    // once a place is free.
    if (oferta.plazas_libres <= 0) return refuse(409, 'sin_plazas');
    candidato.pendiente = false;
    moverPlazas(oferta, -1);
    const id = siguienteId(bolsa.contratos);
    // Counted in days from today: confirmed on 1 May with plazo_dias 7, the limit is 8 May.
    const limite = masDias(diaDe(now()), oferta.plazo_dias);
    bolsa.contratos.unshift({
      id,
      ofertaId,
      candidaturaId: candidato.id,
      nombre,
      telefono,
      estado: 'pendiente_firma',
      limite,
      firmadas: 0,
    });
    return ok({
      contrato_id: id,
      alumno: { nombre_completo: nombre, telefono },
      reserva_vence_at: timestamp(masMinutos(now(), RESERVA_MINUTOS)),
    });
  });
}
