/*
 * Draws a small sketch of the back of an identity card, with an arrow and a CAN badge at its lower
 * right. It is hidden from screen readers, so whatever it points out has to be said in text
 * elsewhere.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { accent, radius, slate, space, tone } from '@/shared/ui/theme/tokens';

/** The back of the card, with the corner in which to look for the access number. */
export const DibujoReverso = () => (
  <View style={styles.tarjeta} aria-hidden>
    <View>
      <Text variant="caption" strong>
        DNI ELECTRONICO
      </Text>
      <Text variant="caption" tone="muted">
        Reverso del DNI
      </Text>
    </View>
    <View style={styles.esquina}>
      <Icono name="arrow-right" size={20} color={accent} />
      <Insignia color={tone.white} background={accent}>
        CAN
      </Insignia>
    </View>
  </View>
);

/**
 * The lower right corner comes from space-between, which pushes the badge down, and flex-end. The
 * sizes are minimums, so enlarged text can stretch the card.
 */
const styles = StyleSheet.create({
  tarjeta: {
    justifyContent: 'space-between',
    minWidth: 168,
    minHeight: 102,
    padding: space.m,
    borderWidth: 1,
    borderColor: slate[300],
    borderRadius: radius.m,
    backgroundColor: tone.navySoft,
  },
  esquina: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: space.xs },
});
