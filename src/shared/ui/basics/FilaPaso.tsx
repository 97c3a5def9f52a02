import { StyleSheet, View } from 'react-native';

import { useAccent } from '../theme/Accent';
import { space } from '../theme/tokens';
import { Fila } from './Fila';
import { Icono, type NombreIcono } from './Icono';
import { Text } from './Text';

interface FilaPasoProps {
  icon?: NombreIcono;
  /** The whole row, spoken; its texts when left out. */
  label?: string;
  /** What a tap does, for a screen reader. */
  hint?: string;
  /** One of several in a card, which draws the frame. */
  inCard?: boolean;
  title: string;
  detail?: string | null;
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
}

/** One answer to the question of a wizard's step. */
export function FilaPaso({ icon, title, detail, inCard = false, ...fila }: FilaPasoProps) {
  const accent = useAccent();
  return (
    <Fila style={[styles.fila, inCard && styles.inCard]} {...fila}>
      {icon ? <Icono name={icon} size={22} color={accent} /> : null}
      <View style={styles.textos}>
        <Text strong>{title}</Text>
        {detail ? (
          <Text variant="caption" tone="muted">
            {detail}
          </Text>
        ) : null}
      </View>
    </Fila>
  );
}

const styles = StyleSheet.create({
  fila: { minHeight: 64, paddingHorizontal: space.l },
  inCard: { borderWidth: 0, borderRadius: 0 },
  textos: { flex: 1 },
});
