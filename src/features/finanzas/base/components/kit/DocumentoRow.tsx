/*
 * Draws one invoice as a list row: name and total on the first line, a muted detail below, then a
 * line of badges that may wrap. `filaDocumento` turns the document into ready texts, so that this
 * code only lays them out and decides which badges appear. The state drives both the icon at the
 * head and the chip, which therefore agree.
 */
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { iconoEstado, TINTES } from '../../rules/estados';
import { type DocumentoDeFila, filaDocumento, nombreOtraSociedad } from '../../rules/filaDocumento';
import { EstadoChip } from './EstadoChip';
import { IconoCirculo } from './IconoCirculo';

/**
 * Amber marks a possible duplicate, violet an invoice that seems to belong to another company, and
 * red the total of a `rectificativa`.
 */
const { ambar, rojo, violeta } = TINTES;

interface DocumentoRowProps<Doc> {
  doc: Doc;
  /**
   * Receives the document with its full type, so one handler can serve all the rows of a list.
   */
  onPress: (doc: Doc) => void;
  /** It begins with the sign of its payment state. */
  conIcono?: boolean;
  /**
   * Handed to `filaDocumento`. The default speaks of a supplier, so a list of sales needs words of
   * its own.
   */
  sinContacto?: string;
  /**
   * The default speaks of the review; a list whose tap leads elsewhere has to say so here.
   */
  hint?: string;
  /** In place of the state that the document carries. */
  estadoVisible?: string | null;
}

/** A received invoice, a purchase or a sale in a list. */
export function DocumentoRow<Doc extends DocumentoDeFila>({
  doc,
  onPress,
  conIcono = false,
  sinContacto = 'Proveedor sin identificar',
  hint = 'Abre la revisión',
  estadoVisible,
}: DocumentoRowProps<Doc>) {
  const fila = filaDocumento(doc, sinContacto);
  // Null falls back to the document's own state just as undefined does, so passing null does not
  // hide the chip.
  const estado = estadoVisible ?? fila.estado;
  const otra = nombreOtraSociedad(doc.otra_sociedad);
  // The amounts share lines with the texts: a column of their own would leave a narrow phone no room for the date.
  return (
    <Fila label={fila.hablado} hint={hint} style={styles.fila} onPress={() => onPress(doc)}>
      {conIcono ? <IconoCirculo {...iconoEstado(estado ?? '')} size={32} /> : null}
      <View style={styles.textos}>
        <View style={styles.linea}>
          <Text strong numberOfLines={1} style={styles.nombre}>
            {fila.nombre}
          </Text>
          <Text strong figures style={fila.rectificativa && styles.rojo}>
            {fila.total}
          </Text>
        </View>
        <Text variant="caption" tone="muted" numberOfLines={1}>
          {fila.detalle}
        </Text>
        <View style={styles.marcas}>
          {estado ? <EstadoChip estado={estado} pequeno /> : null}
          {doc.posible_duplicada ? (
            <Insignia small icon="copy" color={ambar.color} background={ambar.fondo}>
              Posible duplicado
            </Insignia>
          ) : null}
          {otra ? (
            <Insignia small icon="shuffle" color={violeta.color} background={violeta.fondo}>
              {`Parece de ${otra}`}
            </Insignia>
          ) : null}
          {fila.quedan ? (
            <Text variant="caption" tone="muted" figures style={styles.quedan}>
              {fila.quedan}
            </Text>
          ) : null}
        </View>
      </View>
    </Fila>
  );
}

/**
 * `nombre` takes the spare width, which keeps the total at the right edge and cuts a long name
 * rather than the amount. The automatic margin of `quedan` pushes it to the right end of whichever
 * line it lands on after wrapping.
 */
const styles = StyleSheet.create({
  fila: { gap: space.s, paddingVertical: space.m, paddingRight: space.xs },
  textos: { flex: 1, marginLeft: 2 },
  linea: { flexDirection: 'row', gap: space.s },
  nombre: { flex: 1 },
  rojo: { color: rojo.color },
  marcas: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.xs,
    marginTop: space.xs,
  },
  quedan: { marginLeft: 'auto' },
});
