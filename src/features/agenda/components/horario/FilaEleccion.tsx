import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { tone } from '@/shared/ui/theme/tokens';

interface FilaEleccionProps {
  icono: ReactNode;
  texto: string;
  detalle?: string;
  /** It is what has been chosen, and a tap changes it. */
  elegida?: boolean;
  label?: string;
  hint?: string;
  loading?: boolean;
  onPress: () => void;
}

/** A student, a vehicle or a concept: one to choose, or the one chosen. */
export function FilaEleccion({ icono, texto, detalle, elegida, ...fila }: FilaEleccionProps) {
  return (
    <Fila {...fila} disabled={useApagado()} style={[styles.fila, elegida && styles.elegida]}>
      <View style={styles.icono}>{icono}</View>
      <View style={styles.textos}>
        <Text strong>{texto}</Text>
        {detalle ? (
          <Text variant="caption" tone="muted">
            {detalle}
          </Text>
        ) : null}
      </View>
    </Fila>
  );
}

const styles = StyleSheet.create({
  fila: { minHeight: 48 },
  elegida: { borderColor: tone.navySoft, backgroundColor: tone.navySoft },
  icono: { alignItems: 'center', width: 20 },
  textos: { flex: 1 },
});
