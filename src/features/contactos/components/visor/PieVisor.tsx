/*
 * Draws the controls for moving between the faces of a contact's documents. It keeps no position:
 * indice comes from the parent and each press asks for a new one through onIr. With dots, a wider
 * gap marks where another document begins, and the touch areas are worked out from those gaps and
 * from the ends of the row.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { etiquetaCara, etiquetaDocumento } from '../../rules/ficha/caras';
import type { AdjuntoContacto } from '../../services/documentos';

/** A dot with its margins. */
const ANCHO_PUNTO = 8 + 2 * space.s;

interface PieVisorProps {
  caras: AdjuntoContacto[];
  indice: number;
  /**
   * Stays within 0 and caras.length - 1, because each arrow is disabled at its own end.
   */
  onIr: (indice: number) => void;
}

/** The way from face to face: two arrows, and between them two tabs, or a dot each when there are more. */
export function PieVisor({ caras, indice, onIr }: PieVisorProps) {
  // Two faces have room for tabs with their names. From three on there are dots, which show no
  // text and so need a spoken label.
  const conPuntos = caras.length > 2;
  // Compares neighbours, so the faces of one document must stand together. For DNI, DNI, NIE it is
  // true at index 2 alone; the first face never counts.
  const abreDocumento = (i: number) => i > 0 && caras[i - 1]!.documento_tipo !== caras[i]!.documento_tipo;
  // A dot answers in the free room beside it, never over its neighbour. More than five come too near the arrows.
  const borde = caras.length <= 5 ? touchTarget - ANCHO_PUNTO : 0;
  // The gap of space.l before another document is shared: the dot on its left reaches half of it
  // to the right, and the dot on its right the other half to the left. Between dots of one
  // document nothing is added. Height needs no such help, as the pressable itself is at least
  // touchTarget high.
  const alcance = (i: number) => ({
    left: i === 0 ? borde : abreDocumento(i) ? space.l / 2 : 0,
    right: i === caras.length - 1 ? borde : abreDocumento(i + 1) ? space.l / 2 : 0,
  });
  return (
    <>
      <BotonIcono
        icon="chevron-left"
        label="Cara anterior"
        color={tone.white}
        disabled={indice === 0}
        onPress={() => onIr(indice - 1)}
      />
      <View role="tablist" style={styles.lista}>
        {caras.map(({ id, documento_tipo, subtipo }, i) => (
          <Pressable
            key={id}
            role="tab"
            aria-selected={i === indice}
            aria-label={
              conPuntos ? `${etiquetaDocumento(documento_tipo)}, ${etiquetaCara(subtipo)}` : undefined
            }
            hitSlop={conPuntos ? alcance(i) : undefined}
            onPress={() => onIr(i)}
            style={[styles.toque, conPuntos && abreDocumento(i) && styles.otroDocumento]}
          >
            {conPuntos ? (
              <View style={[styles.punto, i === indice && styles.puntoActual]} />
            ) : (
              <View style={[styles.pestana, i === indice && styles.pestanaActual]}>
                <Text strong tone={i === indice ? 'ink' : 'white'} numberOfLines={1}>
                  {etiquetaCara(subtipo)}
                </Text>
              </View>
            )}
          </Pressable>
        ))}
      </View>
      <BotonIcono
        icon="chevron-right"
        label="Cara siguiente"
        color={tone.white}
        disabled={indice === caras.length - 1}
        onPress={() => onIr(indice + 1)}
      />
    </>
  );
}

/**
 * The current dot is 20 wide instead of 8, so width as well as colour sets it apart.
 */
const styles = StyleSheet.create({
  lista: { flex: 1, flexDirection: 'row', justifyContent: 'center', maxWidth: 320 },
  toque: { flexShrink: 1, justifyContent: 'center', minHeight: touchTarget },
  otroDocumento: { marginLeft: space.l },
  punto: { width: 8, height: 8, marginHorizontal: space.s, borderRadius: 4, backgroundColor: slate[500] },
  puntoActual: { width: 20, backgroundColor: tone.white },
  pestana: { paddingHorizontal: space.l, paddingVertical: space.s, borderRadius: radius.l },
  pestanaActual: { backgroundColor: tone.white },
});
