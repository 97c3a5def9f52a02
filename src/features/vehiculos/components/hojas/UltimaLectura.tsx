import { Pressable, StyleSheet, View } from 'react-native';

import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { formatKm } from '../../rules/formato';

interface UltimaLecturaProps {
  km: number;
  /** The word on its chip, and what that does, spoken. */
  accion: string;
  label: string;
  /** A tap on the figure counts too. */
  entera?: boolean;
  onPress: () => void;
}

/** The last recorded km below the drums, and one thing to do with it. */
export function UltimaLectura({ km, accion, label, entera = false, onPress }: UltimaLecturaProps) {
  const off = useApagado();
  const texto = (
    <Text variant="caption" tone="muted" figures style={styles.crece}>
      {`Última registrada: ${formatKm(km)}`}
    </Text>
  );
  return (
    <View style={styles.fila}>
      {entera ? null : texto}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        disabled={off}
        onPress={onPress}
        style={[styles.fila, entera && styles.crece]}
      >
        {entera ? texto : null}
        <Insignia color={tone.navy} background={tone.navySoft}>
          {accion}
        </Insignia>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touchTarget },
  crece: { flex: 1 },
});
