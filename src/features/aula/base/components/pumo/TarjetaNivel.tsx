import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space, tone } from '@/shared/ui/theme/tokens';

import { posePumo } from '../../rules/progreso';
import type { PanelGamificacion } from '../../services/gamificacion';
import { Barra } from '@/shared/ui/basics/Barra';
import { PumoPose } from './PumoPose';

export function TarjetaNivel({ panel }: { panel: PanelGamificacion }) {
  const { nivel, xpTotal, nivelInfo } = panel;
  const { progresoPct, xpEnNivel, xpRestante } = nivelInfo;
  return (
    <Card style={styles.card}>
      <View style={styles.hero}>
        <PumoPose pose={posePumo(panel)} />
        <View style={styles.level}>
          <Text variant="display" maxFontSizeMultiplier={1.1} style={styles.ink}>{`Nivel ${nivel}`}</Text>
          <Text strong tone="muted">{`${xpTotal} XP totales`}</Text>
        </View>
      </View>
      <Barra
        percent={progresoPct}
        color={KovriColors.blue}
        background={tone.white}
        label={`Nivel ${nivel}`}
      />
      <Text variant="caption" tone="muted">
        {`${xpEnNivel}/${xpEnNivel + xpRestante} XP · faltan ${xpRestante} para el nivel ${nivel + 1}`}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.s, backgroundColor: tone.navySoft },
  hero: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  level: { flex: 1 },
  ink: { color: tone.navy },
});
