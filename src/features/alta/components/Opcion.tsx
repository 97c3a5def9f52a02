/*
 * Draws a pressable row with a title and, if given, an icon and a line of detail. The props that
 * it does not draw go on to `Fila` as they are.
 */
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useAccent } from '@/shared/ui/theme/Accent';
import { space } from '@/shared/ui/theme/tokens';

/**
 * A prop added here reaches `Fila` too, unless `Opcion` takes it out by name.
 */
interface OpcionProps {
  icon?: NombreIcono;
  titulo: string;
  detalle?: string;
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
}

/** One answer to a step's question. */
export function Opcion({ icon, titulo, detalle, ...fila }: OpcionProps) {
  const accent = useAccent();
  return (
    <Fila style={styles.fila} {...fila}>
      {icon ? <Icono name={icon} size={22} color={accent} /> : null}
      <View style={styles.textos}>
        <Text strong>{titulo}</Text>
        {detalle ? (
          <Text variant="caption" tone="muted">
            {detalle}
          </Text>
        ) : null}
      </View>
    </Fila>
  );
}

/**
 * The minimum height keeps a row without detail from being lower than 64.
 */
const styles = StyleSheet.create({
  fila: { minHeight: 64, paddingHorizontal: space.l },
  textos: { flex: 1 },
});
