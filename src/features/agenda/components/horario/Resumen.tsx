import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { RangoOcupado } from '../../rules/ocupacion';

/**
 * What is chosen, in one line; in red, with what it runs into, when the time is taken. Its sheet keeps it in sight
 * (`sticky`): the start can change by itself.
 */
export const Resumen = ({ texto, choque }: { texto: string; choque: RangoOcupado | null }) => (
  <View style={styles.linea}>
    <Text variant="headline" figures tone={choque ? 'danger' : 'ink'} accessibilityLiveRegion="polite">
      {choque ? `${texto} · pisa ${choque.texto}` : texto}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  // As wide as the sheet, so that nothing shows beside it, and close to the days that follow.
  linea: {
    marginHorizontal: -gutter,
    marginBottom: -space.l,
    paddingHorizontal: gutter,
    paddingVertical: space.s,
    backgroundColor: tone.white,
  },
});
