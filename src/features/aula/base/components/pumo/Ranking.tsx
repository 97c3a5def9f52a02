import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, space } from '@/shared/ui/theme/tokens';

import type { LigaSemanal } from '../../services/gamificacion';

const PUESTOS = 10;

interface RankingProps {
  top: LigaSemanal['top'];
  /** The student's own nickname: their row stands out. */
  apodo: string;
}

export function Ranking({ top, apodo }: RankingProps) {
  return (
    <View>
      {top.slice(0, PUESTOS).map((puesto, i) => {
        const propio = puesto.apodo === apodo;
        const color = propio && styles.ownText;
        return (
          <View key={i} style={[styles.row, propio && styles.own]}>
            <Text strong figures tone="muted" style={[styles.rank, color]}>{`#${puesto.rank}`}</Text>
            <Text strong={propio} numberOfLines={1} style={[styles.name, color]}>
              {puesto.apodo}
            </Text>
            <Text figures tone="muted" style={color}>{`${puesto.xp} XP`}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 40,
    paddingHorizontal: space.s,
    borderRadius: radius.s,
  },
  rank: { minWidth: 34 },
  name: { flex: 1 },
  own: { backgroundColor: KovriColors.bgSoftBlue },
  ownText: { color: KovriColors.blue },
});
