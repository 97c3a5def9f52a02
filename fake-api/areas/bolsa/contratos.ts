/*
 * Shows the instructor's contracts and ends them in one of two ways. Both go through cerrar, which
 * demands a contract that is still vivo. Undoing removes an unsigned contract and makes its
 * candidate pending again, while cancelling keeps the contract with a reason. Each gives the place
 * back to the offer.
 */
import type { Context } from '../../area';
import { type Answer, type Call, ok, type On, refuse } from '../../http';
import { diaDe, diasEntre, masDias } from '../../madrid';
import { agenda } from '../agenda';
import {
  adherido,
  BOLSA,
  type Bolsa,
  type DemoContrato,
  franquiciaDe,
  moverPlazas,
  ofertaDe,
  rangoDe,
  vivo,
} from './modelo';

const MINIMO_CLASES = 10;
const DIAS_DE_TECHO_REDUCIDO = 90;

export function contratos(on: On, { now, of }: Context, bolsa: Bolsa) {
  // Joins the contract with its offer, its school and the agenda. The class of today is the first
  // one of this student that is neither finished nor cancelled, or null.
  function escrito(contrato: DemoContrato) {
    const hoy = diaDe(now());
    const oferta = ofertaDe(bolsa, contrato.ofertaId);
    const claseDeHoy = of(agenda).clases.find(
      ({ alumnoId, inicio, estado }) =>
        alumnoId === contrato.alumnoId &&
        diaDe(inicio) === hoy &&
        !['finalizada', 'cancelada'].includes(estado),
    );
    return {
      id: contrato.id,
      estado: contrato.estado,
      alumno: { nombre_completo: contrato.nombre, telefono: contrato.telefono },
      rango: rangoDe(oferta.plazo_dias),
      sombrero: oferta.sombrero,
      autoescuela: franquiciaDe(bolsa, oferta.prestadora_franquicia_id)?.nombre,
      precio_clase: oferta.precio_clase,
      fecha_limite_inicio: contrato.limite,
      dias_restantes: diasEntre(hoy, contrato.limite),
      clases_firmadas: contrato.firmadas,
      minimo_clases: MINIMO_CLASES,
      cancelado_motivo: contrato.motivo ?? null,
      clase_hoy_id: claseDeHoy?.id ?? null,
    };
  }

  const cerrar = (accion: string, handler: (contrato: DemoContrato, call: Call) => Answer) =>
    on(
      'POST',
      `${BOLSA}/contratos/:id/${accion}`,
      adherido(bolsa, (call) => {
        const contrato = bolsa.contratos.find(({ id }) => id === Number(call.params.id));
        return contrato && vivo(contrato) ? handler(contrato, call) : refuse(409, 'contrato_no_vivo');
      }),
    );

  on(
    'GET',
    `${BOLSA}/contratos`,
    adherido(bolsa, ({ query }) =>
      ok({ contratos: bolsa.contratos.filter((uno) => query.estado === 'todos' || vivo(uno)).map(escrito) }),
    ),
  );

  cerrar('deshacer', (contrato) => {
    if (contrato.estado !== 'pendiente_firma') return refuse(409, 'contrato_ya_firmado');
    // Once removed, the contract cannot be found again, so its place is given back a single time.
    bolsa.contratos.splice(bolsa.contratos.indexOf(contrato), 1);
    moverPlazas(ofertaDe(bolsa, contrato.ofertaId), 1);
    // A contract without candidaturaId matches no candidate; it is removed and its place is freed
    // all the same.
    const candidato = bolsa.candidatos.find(({ id }) => id === contrato.candidaturaId);
    if (candidato) candidato.pendiente = true;
    return ok({ ok: true });
  });

  cerrar('cancelar', (contrato, { body }) => {
    if (!body?.motivo?.trim()) return refuse(400, 'motivo_requerido');
    // Neither state counts as vivo, so a second cancellation gets a 409 and cannot free another
    // place.
    Object.assign(contrato, { estado: body.con_causa ? 'cancelado' : 'incidencia', motivo: body.motivo });
    moverPlazas(ofertaDe(bolsa, contrato.ofertaId), 1);
    // Leaving without cause costs reputation: the ceiling drops to vip for 90 days and the run of
    // fulfilled contracts starts again at 0.
    if (!body.con_causa)
      Object.assign(bolsa, {
        techo: 'vip',
        seguidos: 0,
        techoReducidoHasta: masDias(diaDe(now()), DIAS_DE_TECHO_REDUCIDO),
      });
    return ok({ ok: true });
  });
}
