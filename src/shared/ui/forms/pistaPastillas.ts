import { StyleSheet } from 'react-native';

import { radius, slate, space, touchTarget } from '../theme/tokens';

/** The grey track and the pills on it, for every control that looks like `Pastillas`. */
export const pistaPastillas = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    gap: space.xs,
    padding: 2,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
  pastilla: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touchTarget,
    borderRadius: radius.s,
  },
});
