import { StyleSheet } from 'react-native';

import { radius, slate, tone } from '../theme/tokens';

/** The frame of every field, and how it looks in its states. */
export const cajaCampo = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderWidth: 1,
    borderColor: slate[500],
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  wrong: { borderColor: tone.danger },
  off: { backgroundColor: slate[100], borderColor: slate[200] },
});
