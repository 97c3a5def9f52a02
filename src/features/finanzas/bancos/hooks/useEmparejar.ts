/*
 * Holds the choice made on a movement's screen and turns taps into writes. A tap on something that
 * settles the movement alone asks for confirmation and then writes; otherwise the tap adds to or
 * takes from the selection, which `confirmarSeleccion` sends later. The writes come from
 * `useEscriturasMovimiento`, which gets `vaciar` to empty the selection afterwards.
 */
import { useState } from 'react';

import {
  textoCasar,
  textoConciliarApunte,
  textoDeshacerCasacion,
  useConfirmar,
} from '@/features/finanzas/base';

import { situacionDe } from '../rules/detalleMovimiento';
import {
  alDia,
  alternarApunte,
  alternarFactura,
  facturaDe,
  type FacturaElegida,
  medirSeleccion,
  SIN_SELECCION,
} from '../rules/seleccion';
import { cubreRestante } from '../rules/seleccionConciliar';
import type { Casacion, MovimientoBanco, PropuestaApunte, PropuestaFactura } from '../services/registros';
import { useEscriturasMovimiento } from './useEscriturasMovimiento';

const DESHACER = { icono: 'rotate-ccw', confirmar: 'Deshacer', peligro: true } as const;

/** What is chosen on a movement's screen, and where each tap there leads. */
export function useEmparejar(movimiento: MovimientoBanco) {
  const [marcada, setSeleccion] = useState(SIN_SELECCION);
  // Worked out afresh on each render from the raw choice and the current proposals. Read
  // `seleccion`, but update through `setSeleccion`, which works on `marcada`.
  const seleccion = alDia(marcada, movimiento.propuestas.facturas);
  const vaciar = () => setSeleccion(SIN_SELECCION);
  const { casar, conciliar, descasar, desconciliar, ocupado, motivo } = useEscriturasMovimiento(
    movimiento.id,
    vaciar,
  );
  const { pedir, hoja } = useConfirmar();
  const { cargo, restante, completo } = situacionDe(movimiento);
  const medida = medirSeleccion(seleccion, restante, movimiento.propuestas.apuntes);
  // A match whose answer was lost turns out to be booked: there is nothing left to choose or to explain.
  if (completo && medida.cuantos > 0) vaciar();
  // This and the line before set state while rendering, so each needs a condition that its own
  // call makes false; without one the component would render without end.
  if (completo && motivo.visible) motivo.onClose();

  // With something already chosen, a tap never goes straight to a confirmation, even if the amount
  // would be enough.
  const bastaSolo = (importe: number) => medida.cuantos === 0 && cubreRestante(restante, importe);
  const alternar = (factura: FacturaElegida) => setSeleccion((antes) => alternarFactura(antes, factura));
  const elegirApunte = ({ apunte_id }: PropuestaApunte) =>
    setSeleccion((antes) => alternarApunte(antes, apunte_id));

  function tocarFactura(propuesta: PropuestaFactura) {
    const factura = facturaDe(propuesta);
    if (!bastaSolo(factura.importe)) return alternar(factura);
    pedir({
      icono: 'link',
      titulo: cargo ? 'Casar el pago' : 'Casar el cobro',
      texto: textoCasar({ ...factura, cargo }),
      confirmar: 'Casar',
      // Never sends more than is left: with 121 to settle, an invoice of 150 goes out with 121 and
      // one of 121 in full.
      onConfirmar: () => casar([{ ...factura, importe: Math.min(factura.importe, restante) }]),
    });
  }

  // Same path as for invoices, but a journal line is sent by its id alone, without an amount to
  // trim.
  function tocarApunte(apunte: PropuestaApunte) {
    const { apunte_id: apunteId, asiento_numero: asientoNumero, concepto, importe } = apunte;
    if (!bastaSolo(importe)) return elegirApunte(apunte);
    pedir({
      icono: 'book-open',
      titulo: 'Conciliar con el apunte',
      texto: textoConciliarApunte({ concepto, asientoNumero, apunteId, importe }),
      confirmar: 'Conciliar',
      onConfirmar: () => conciliar(apunteId),
    });
  }

  // Undoes one match by its own id, so the other invoices of the movement stay matched.
  const deshacerCasacion = ({ id, importe, documento }: Casacion) =>
    pedir({
      ...DESHACER,
      titulo: 'Deshacer la casación',
      texto: textoDeshacerCasacion({ ...documento, emitida: documento.tipo === 'emitida', importe }),
      onConfirmar: () => descasar(id),
    });

  const deshacerConciliacion = () =>
    pedir({
      ...DESHACER,
      titulo: 'Deshacer la conciliación',
      texto: 'El apunte queda libre y el movimiento vuelve a quedar pendiente.',
      onConfirmar: desconciliar,
    });

  // A chosen journal line takes precedence and is sent alone. Otherwise the invoices go with the
  // amounts that the selection holds.
  const confirmarSeleccion = () =>
    seleccion.apunteElegido === null
      ? casar([...seleccion.seleccionFacturas.values()])
      : conciliar(seleccion.apunteElegido);

  // The difference reported with a refusal wins over the one measured here, which fills in while
  // there is none. `??` keeps a reported 0.
  return {
    seleccion,
    medida,
    ocupado,
    hoja,
    motivo: { ...motivo, diferencia: motivo.diferencia ?? medida.diferencia },
    vaciar,
    alternar,
    elegirApunte,
    tocarFactura,
    tocarApunte,
    confirmarSeleccion,
    deshacerCasacion,
    deshacerConciliacion,
  };
}
