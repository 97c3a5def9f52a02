/*
 * Lists the ledger entries that could settle the movement, as rows with a radio. Entries and
 * invoices exclude each other, so the section reads both sides of the shared selection: chosen
 * invoices disable its rows, and a note says which side has to be finished first.
 */
import { SeccionDocumento } from '@/features/finanzas/base';

import { textosApunte } from '../../rules/detalleMovimiento';
import type { Seleccion } from '../../rules/seleccion';
import type { PropuestaApunte, PropuestaFactura } from '../../services/registros';
import { FilaPropuesta } from './FilaPropuesta';
import { Nota } from './Nota';

export interface PropuestasApuntesProps extends Seleccion {
  apuntes: PropuestaApunte[];
  /**
   * Not listed here. They only decide whether the note about invoices is worth showing.
   */
  facturas: PropuestaFactura[];
  soloLectura: boolean;
  onTocarApunte: (apunte: PropuestaApunte) => void;
  onElegirApunte: (apunte: PropuestaApunte) => void;
}

/**
 * The first entry is taken as the best one, so the order of `apuntes` matters. A chosen entry does
 * not disable the others, which leaves the user free to switch; `apunteElegido` is null while none
 * is chosen.
 */
export const PropuestasApuntes = ({
  apuntes,
  facturas,
  seleccionFacturas,
  apunteElegido,
  soloLectura,
  onTocarApunte,
  onElegirApunte,
}: PropuestasApuntesProps) => (
  <SeccionDocumento sinMargen titulo="Apuntes del Diario">
    {apuntes.length === 0 ? <Nota>Ningún apunte libre de la cuenta encaja.</Nota> : null}
    {apuntes.map((apunte, i) => (
      <FilaPropuesta
        key={apunte.apunte_id}
        radio
        {...textosApunte(apunte)}
        importe={apunte.importe}
        motivos={apunte.motivos}
        destacada={i === 0}
        elegida={apunte.apunte_id === apunteElegido}
        deshabilitada={soloLectura || seleccionFacturas.size > 0}
        hint={apunte.apunte_id === apunteElegido ? 'Quitar la elección' : 'Conciliar con este apunte'}
        onTocar={() => onTocarApunte(apunte)}
        onToggle={() => onElegirApunte(apunte)}
      />
    ))}
    {seleccionFacturas.size > 0 && apuntes.length > 0 ? (
      <Nota>
        Facturas y apuntes son circuitos distintos: termina con las facturas antes de elegir apuntes.
      </Nota>
    ) : null}
    {apunteElegido !== null && facturas.length > 0 ? (
      <Nota>
        Facturas y apuntes son circuitos distintos: termina con los apuntes antes de elegir facturas.
      </Nota>
    ) : null}
  </SeccionDocumento>
);
