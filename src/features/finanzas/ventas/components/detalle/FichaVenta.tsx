/*
 * Puts together the card of a loaded sale: header, actions, lines, movements, and the sheets
 * opened from them. The state and the amount pending are derived from the sale, and together with
 * the write access of the company they decide what is permitted. Each permission becomes a
 * callback, or undefined, which is how the children learn what to offer. One PDF hook serves both
 * the buttons and the menu, so they share its progress and its viewer.
 */
import type { Href } from 'expo-router';
import { useState } from 'react';

import {
  accionesPermitidas,
  AvisoBloqueo,
  CabeceraDocumento,
  Enlace,
  LineasDocumento,
  MovimientosDocumento,
  type PagoCobro,
  rutaContactoFinance,
  rutaEmailVenta,
  rutaRectificarVenta,
  rutaVenta,
  useEscrituraDisponible,
  useSociedad,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { useAhora } from '@/shared/hooks/useAhora';
import { PapelVisorModal } from '@/shared/ui/viewer/PapelVisorModal';

import { useCobros } from '../../hooks/useCobros';
import { usePdfVenta } from '../../hooks/usePdfVenta';
import { estadoDeVenta, pendienteDeVenta } from '../../rules/estadoDeVenta';
import { detalleDeLinea, relacionadasDe, textoPendiente, tituloVenta } from '../../rules/textosVenta';
import type { Venta } from '../../services/registros';
import { AccionesVenta } from './AccionesVenta';
import { CobroSheet } from './CobroSheet';
import { MenuVenta } from './MenuVenta';
import { OpcionesCobro } from './OpcionesCobro';

interface FichaVentaProps {
  venta: Venta;
  /** The menu opens from the title bar. */
  menu: { visible: boolean; onClose: () => void };
  onIr: (ruta: Href) => void;
}

/** A loaded sale, with all that can be done to it. */
export function FichaVenta({ venta, menu, onIr }: FichaVentaProps) {
  const { puedeFacturar } = useSociedad();
  // The reason goes to the notice shown when some action is blocked.
  const { disponible, motivo } = useEscrituraDisponible();
  const pdf = usePdfVenta(venta);
  const { cobrar, anularCobro, confirmacion } = useCobros(venta.id);
  const [cobrando, setCobrando] = useState(false);
  // One value both opens the options sheet and says which collection it is about; null closes it.
  const [elegido, setElegido] = useState<PagoCobro | null>(null);

  // Derived again on each render from the sale and the current day, not stored, so it can change
  // as the day does. The header, the permissions, the movements and the menu all use this same
  // value.
  const estado = estadoDeVenta(venta, hoyMadrid(new Date(useAhora())));
  const pendiente = pendienteDeVenta(venta);
  const puede = accionesPermitidas({
    disponible,
    puedeFacturar,
    estadoDoc: { tipo: 'venta', estado, pendiente, puedeRectificar: venta.puede_rectificar },
  });
  // Built once and handed to both the action row and the menu, so the email is offered in both or
  // in neither.
  const onEmail = puede.enviarEmail ? () => onIr(rutaEmailVenta(venta.id)) : undefined;

  // Any PDF request is given up before the sheet opens, here as in elegirCobro. Keep that order
  // when adding another way into a sheet.
  function abrirCobro() {
    pdf.desistir();
    setCobrando(true);
  }

  // Passed to the list of movements only if a collection may be annulled; otherwise the movements
  // get no handler.
  function elegirCobro(cobro: PagoCobro) {
    pdf.desistir();
    setElegido(cobro);
  }

  return (
    <>
      <CabeceraDocumento
        documento={venta}
        estado={estado}
        lado="cliente"
        rojo={venta.tipo === 'rectificativa'}
        pendiente={textoPendiente(venta, estado)}
        onContacto={(id) => onIr(rutaContactoFinance(id))}
      >
        {relacionadasDe(venta).map(({ id, texto }) => (
          <Enlace key={texto} onPress={() => onIr(rutaVenta(id))}>
            {texto}
          </Enlace>
        ))}
      </CabeceraDocumento>
      <AccionesVenta
        pendiente={pendiente}
        ocupado={pdf.ocupado}
        onPdf={pdf.pedir}
        onCobrar={puede.registrarCobro ? abrirCobro : undefined}
        onEmail={onEmail}
      />
      {puede.hayAccionesBloqueadas ? <AvisoBloqueo motivo={motivo} /> : null}
      <LineasDocumento titulo="Detalles" documento={venta} detalleDe={detalleDeLinea} signoRetencion="-" />
      <MovimientosDocumento
        verbo="cobro"
        movimientos={venta.movimientos}
        anulada={estado === 'anulada'}
        saldado={venta.cobrado}
        pendiente={pendiente}
        onMovimiento={puede.anularCobro ? elegirCobro : undefined}
      />

      <MenuVenta
        {...menu}
        venta={venta}
        estado={estado}
        onCompartir={() => pdf.pedir('compartir')}
        onEmail={onEmail}
        onRectificar={puede.rectificar ? () => onIr(rutaRectificarVenta(venta.id)) : undefined}
      />
      <CobroSheet visible={cobrando} venta={venta} onClose={() => setCobrando(false)} onConfirmar={cobrar} />
      <OpcionesCobro cobro={elegido} onClose={() => setElegido(null)} onAnular={anularCobro} />
      {confirmacion}
      {pdf.visor ? <PapelVisorModal {...pdf.visor} titulo={tituloVenta(venta)} /> : null}
    </>
  );
}
