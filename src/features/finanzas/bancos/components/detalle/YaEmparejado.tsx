/*
 * Lists what a movement is already settled with and offers to undo it. Each matched invoice gets a
 * row that opens the document, with an undo button of its own beside it. When there are no
 * invoices, a single row describes the journal reconciliation and undoes it as a whole. Nothing is
 * written here: the parent gets the document or the match and acts on it.
 */
import { Pressable, View } from 'react-native';

import { SeccionDocumento } from '@/features/finanzas/base';
import { unir } from '@/shared/format/texto';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { tone } from '@/shared/ui/theme/tokens';

import { sinIdentificar, textoConciliacion, totalSiDifiere } from '../../rules/detalleMovimiento';
import type { Casacion, DocumentoCasado, MovimientoBanco } from '../../services/registros';
import { fila, TextosFila } from './TextosFila';

interface YaEmparejadoProps {
  movimiento: MovimientoBanco;
  /**
   * False removes the undo buttons altogether, while `ocupado` only disables them.
   */
  puedeDeshacer: boolean;
  ocupado: boolean;
  onAbrir: (documento: DocumentoCasado) => void;
  onDeshacerCasacion: (casacion: Casacion) => void;
  onDeshacerConciliacion: () => void;
}

/** The invoices that a movement is matched with; without any, its journal line. */
export function YaEmparejado({
  movimiento: { casaciones, conciliacion_apuntes },
  puedeDeshacer,
  ocupado,
  onAbrir,
  onDeshacerCasacion,
  onDeshacerConciliacion,
}: YaEmparejadoProps) {
  // The right margin is added only when no undo button follows to fill that side.
  const cuerpo = [fila.cuerpo, fila.sangria, !puedeDeshacer && fila.margen];
  const deshacer = (label: string, onPress: () => void) =>
    puedeDeshacer ? (
      <BotonIcono icon="rotate-ccw" label={label} color={tone.danger} disabled={ocupado} onPress={onPress} />
    ) : null;

  return (
    <SeccionDocumento sinMargen titulo="Ya emparejado">
      {casaciones.map((casacion, i) => {
        // `importe` is the part matched with this movement, which can differ from the document's
        // total; `totalSiDifiere` gets both to decide whether the subtitle mentions the total.
        const { id, importe, documento } = casacion;
        // Also decides the fallback title: `sinIdentificar` expects to hear whether it is a
        // charge, and a received invoice is one, hence the negation there.
        const emitida = documento.tipo === 'emitida';
        const sub = unir(
          emitida ? 'Emitida' : 'Recibida',
          documento.numero ?? 'sin número',
          totalSiDifiere(documento.total, importe),
        );
        // The undo button is a sibling of the pressable area and not inside it, so undoing does
        // not open the document as well. The border starts at the second row, as the first has
        // nothing above to be divided from.
        return (
          <View key={id} style={[fila.marco, i > 0 && fila.borde]}>
            <Pressable
              role="link"
              aria-label={`Factura ${documento.tipo} ${documento.numero ?? ''}`}
              accessibilityHint="Abre el documento"
              onPress={() => onAbrir(documento)}
              style={({ pressed }) => [cuerpo, pressed && fila.apagada]}
            >
              <TextosFila
                titulo={documento.contacto ?? sinIdentificar(!emitida)}
                sub={sub}
                importe={importe}
              />
            </Pressable>
            {deshacer('Deshacer casación', () => onDeshacerCasacion(casacion))}
          </View>
        );
      })}
      {casaciones.length === 0 ? (
        <View style={fila.marco}>
          <View style={cuerpo}>
            <TextosFila titulo="Conciliado con el Diario" sub={textoConciliacion(conciliacion_apuntes)} />
          </View>
          {deshacer('Deshacer conciliación', onDeshacerConciliacion)}
        </View>
      ) : null}
    </SeccionDocumento>
  );
}
