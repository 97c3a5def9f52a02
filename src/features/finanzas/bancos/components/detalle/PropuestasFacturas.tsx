/*
 * Draws the invoice part of settling a movement: the proposed invoices first, then the chosen ones
 * that no proposal covers, then the buttons to search for or create a document. It keeps no state:
 * the selection comes in as a map keyed by `claveDoc`, and each tap goes back to the parent
 * through a callback. An invoice and a journal line exclude each other here, so a chosen
 * `apunteElegido` disables the proposals and the search. In read-only mode the proposals are
 * disabled too and the two buttons are not drawn.
 */
import { StyleSheet, View } from 'react-native';

import { SeccionDocumento } from '@/features/finanzas/base';
import { formatoEuro } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space, tone } from '@/shared/ui/theme/tokens';

import { sinIdentificar } from '../../rules/detalleMovimiento';
import { claveDoc, type FacturaElegida, type Seleccion } from '../../rules/seleccion';
import type { PropuestaFactura } from '../../services/registros';
import { FilaPropuesta, Marca } from './FilaPropuesta';
import { Nota } from './Nota';
import { fila, TextosFila } from './TextosFila';

export interface PropuestasFacturasProps extends Seleccion {
  facturas: PropuestaFactura[];
  /**
   * True when money left the account. It switches the wording from issued invoices to collect to
   * received invoices to pay.
   */
  cargo: boolean;
  soloLectura: boolean;
  /**
   * Separate from `onToggleFactura`, so the parent can let a tap on the row do more than flip the
   * choice. Both get the whole proposal.
   */
  onTocarFactura: (propuesta: PropuestaFactura) => void;
  onToggleFactura: (propuesta: PropuestaFactura) => void;
  /**
   * Takes the chosen invoice itself, because these rows have no proposal to hand back.
   */
  onQuitarOtro: (factura: FacturaElegida) => void;
  onBuscar: () => void;
  onNuevo: () => void;
}

export function PropuestasFacturas({
  facturas,
  seleccionFacturas,
  apunteElegido,
  cargo,
  soloLectura,
  onTocarFactura,
  onToggleFactura,
  onQuitarOtro,
  onBuscar,
  onNuevo,
}: PropuestasFacturasProps) {
  // The same `claveDoc` must serve proposals, chosen invoices and the keys of `seleccionFacturas`;
  // with another key an invoice would show twice or lose its tick.
  const propuestas = new Set(facturas.map(({ documento }) => claveDoc(documento)));
  // With A and B proposed and B and C chosen, this leaves only C: B already shows as ticked in its
  // own proposal row. The rows keep the order of the map, and an empty selection gives an empty
  // list.
  const otros = [...seleccionFacturas.values()].filter((factura) => !propuestas.has(claveDoc(factura)));
  return (
    <SeccionDocumento sinMargen titulo="Facturas">
      {facturas.length + otros.length === 0 ? (
        <Nota>
          {cargo
            ? 'Ninguna factura recibida pendiente de pago encaja.'
            : 'Ninguna factura emitida pendiente de cobro encaja.'}
        </Nota>
      ) : null}
      {facturas.map((propuesta, i) => {
        // `total` is compared with null and not tested for truth, so a total of 0 is still written
        // out. `contacto` and `numero` have their own fallback texts when null.
        const { contacto, numero, total } = propuesta.documento;
        // Serves both as the React key and to look the row up in the selection.
        const clave = claveDoc(propuesta.documento);
        const elegida = seleccionFacturas.has(clave);
        return (
          <FilaPropuesta
            key={clave}
            titulo={contacto ?? sinIdentificar(cargo)}
            sub={unir(numero ?? 'Sin número', total !== null && `total ${formatoEuro(total)}`)}
            importe={propuesta.importe_pendiente}
            motivos={propuesta.motivos}
            destacada={i === 0}
            elegida={elegida}
            deshabilitada={soloLectura || apunteElegido !== null}
            hint={elegida ? 'Quitar de la selección' : 'Casar con esta factura'}
            onTocar={() => onTocarFactura(propuesta)}
            onToggle={() => onToggleFactura(propuesta)}
          />
        );
      })}
      {otros.length > 0 ? (
        <TituloSeccion capitals style={[fila.borde, styles.otros]}>
          Otros documentos
        </TituloSeccion>
      ) : null}
      {otros.map((factura) => (
        <View key={claveDoc(factura)} style={[fila.marco, fila.sangria]}>
          <Marca elegida />
          <View style={[fila.cuerpo, styles.otro]}>
            <TextosFila
              titulo={factura.contacto ?? 'Sin identificar'}
              sub={factura.numero ?? 'Sin número'}
              importe={factura.importe}
            />
          </View>
          <BotonIcono
            icon="x"
            label="Quitar de la selección"
            color={tone.muted}
            onPress={() => onQuitarOtro(factura)}
          />
        </View>
      ))}
      {soloLectura ? null : (
        <View style={[fila.borde, styles.acciones]}>
          <Button
            variant="outline"
            icon="search"
            aria-label="Buscar otro documento"
            accessibilityHint={
              cargo
                ? 'Buscar entre las compras pendientes de pago'
                : 'Buscar entre las ventas pendientes de cobro'
            }
            disabled={apunteElegido !== null}
            style={styles.accion}
            onPress={onBuscar}
          >
            Buscar otro documento
          </Button>
          <Button
            variant="outline"
            icon="plus"
            aria-label="Nuevo documento"
            accessibilityHint={
              cargo
                ? 'Crear una compra manual prellenada con este cargo'
                : 'Emitir una factura prellenada con este abono'
            }
            style={styles.accion}
            onPress={onNuevo}
          >
            Nuevo documento
          </Button>
        </View>
      )}
    </SeccionDocumento>
  );
}

/**
 * The buttons share one line while they fit and otherwise wrap, each growing to fill its line;
 * `maxWidth` keeps a long label inside the card.
 */
const styles = StyleSheet.create({
  otros: { paddingTop: space.m, paddingHorizontal: space.l },
  otro: { paddingLeft: space.m },
  acciones: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, padding: space.m },
  accion: { flexGrow: 1, maxWidth: '100%', paddingHorizontal: space.s },
});
