/*
 * Draws a row with the number of waiting captures and hands its press on. One gives "1 captura
 * pendiente de subir", three give "3 capturas pendientes de subir". It does not hide itself at
 * zero, so the caller decides when it is shown.
 */
import { StyleSheet } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

/** Leads to the captures that wait on the device. */
export const FilaEnCola = ({ n, onPress }: { n: number; onPress: () => void }) => (
  <Fila label={`${n} capturas pendientes de subir`} style={styles.fila} onPress={onPress}>
    <Icono name="upload-cloud" size={22} color={tone.warning} />
    <Text variant="caption" style={styles.texto}>
      {`${n === 1 ? '1 captura pendiente' : `${n} capturas pendientes`} de subir · ver en la bandeja`}
    </Text>
  </Fila>
);

const styles = StyleSheet.create({
  fila: { paddingHorizontal: space.l, borderColor: tone.warningSoft, backgroundColor: tone.warningSoft },
  texto: { flex: 1, color: tone.warning },
});
