/*
 * Sums up the current selection in the screen's footer and offers to empty or confirm it. Texts,
 * warning colour and whether it can be confirmed all come ready from `medirSeleccion`; the buttons
 * only call back.
 */
import { StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { medirSeleccion } from '../../rules/seleccion';

interface PieSeleccionProps {
  /**
   * Typed from the function itself, so a change to what `medirSeleccion` returns shows up here
   * when types are checked.
   */
  medida: ReturnType<typeof medirSeleccion>;
  ocupado: boolean;
  onVaciar: () => void;
  onConfirmar: () => void;
}

/**
 * The texts are a polite live region: screen readers announce the new sum after each change of the
 * selection without cutting in.
 */
export const PieSeleccion = ({ medida, ocupado, onVaciar, onConfirmar }: PieSeleccionProps) => (
  <>
    <View aria-live="polite">
      <Text strong figures>
        {medida.resumen}
      </Text>
      <Text variant="caption" tone={medida.enRojo ? 'danger' : 'muted'} numberOfLines={2}>
        {medida.mensaje}
      </Text>
    </View>
    <View style={styles.fila}>
      <BotonIcono icon="x" label="Quitar selección" color={tone.muted} onPress={onVaciar} />
      <Button
        size="lg"
        aria-label="Confirmar"
        disabled={!medida.confirmable}
        loading={ocupado}
        style={styles.confirmar}
        onPress={onConfirmar}
      >
        Confirmar
      </Button>
    </View>
  </>
);

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  confirmar: { flex: 1 },
});
