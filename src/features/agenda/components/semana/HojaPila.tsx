import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { slate } from '@/shared/ui/theme/tokens';

import { type BloqueAgenda, horaCorta, type PilaBloques, tituloBloque } from '../../rules/bloques';
import { esExamenClase } from '../../rules/clase';
import { coloresClase } from '../../rules/coloresBloque';

interface HojaPilaProps {
  /** The sheet is open while there is one. */
  pila: PilaBloques | null;
  ahora: number;
  onClose: () => void;
  onElegir: (bloque: BloqueAgenda) => void;
}

function detalleDe(bloque: BloqueAgenda) {
  const clase = bloque.tipo === 'clase' ? bloque.clase : null;
  return unir(
    `${horaCorta(bloque.ini)}–${horaCorta(bloque.fin)}`,
    clase?.vehiculo_matricula,
    esExamenClase(clase?.tipo_clase) && 'Examen',
  );
}

/** Lays out what starts at the same minute, to choose one of it. */
export function HojaPila({ pila, ahora, onClose, onElegir }: HojaPilaProps) {
  const mostrada = useLastPresent(pila);
  const { height } = useWindowDimensions();
  if (!mostrada) return null;

  function elegir(bloque: BloqueAgenda) {
    if (!pila) return;
    onClose();
    onElegir(bloque);
  }

  return (
    <Hoja
      visible={pila !== null}
      onClose={onClose}
      title={`${horaCorta(mostrada.ini)} · ${mostrada.bloques.length} a la vez`}
      style={{ maxHeight: height * 0.7 }}
    >
      {mostrada.bloques.map((bloque) => (
        <Fila key={bloque.key} onPress={() => elegir(bloque)}>
          <View
            style={[
              styles.edge,
              bloque.tipo === 'clase' && { backgroundColor: coloresClase(bloque.clase, ahora).border },
            ]}
          />
          <View style={styles.texts}>
            <Text strong numberOfLines={1}>
              {tituloBloque(bloque)}
            </Text>
            <Text variant="caption" tone="muted" figures>
              {detalleDe(bloque)}
            </Text>
          </View>
        </Fila>
      ))}
    </Hoja>
  );
}

const styles = StyleSheet.create({
  edge: { alignSelf: 'stretch', width: 4, borderRadius: 2, backgroundColor: slate[400] },
  texts: { flex: 1 },
});
