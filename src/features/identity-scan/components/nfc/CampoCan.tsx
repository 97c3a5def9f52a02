import { useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { accent, radius, slate, space, tone } from '@/shared/ui/theme/tokens';

/** Takes the six digits of a card's access number, as large as they are small on the card. */
export function CampoCan(props: TextInputProps) {
  const [enfocado, setEnfocado] = useState(false);
  return (
    <TextInput
      placeholder="123456"
      {...props}
      onFocus={() => setEnfocado(true)}
      onBlur={() => setEnfocado(false)}
      placeholderTextColor={slate[300]}
      selectionColor={accent}
      keyboardType="number-pad"
      autoComplete="off"
      maxLength={6}
      style={[styles.can, enfocado && styles.enfocado]}
    />
  );
}

const ENTRE_CIFRAS = 10;

const styles = StyleSheet.create({
  can: {
    width: 264,
    height: 64,
    borderWidth: 1.5,
    borderColor: slate[400],
    borderRadius: radius.m,
    backgroundColor: tone.white,
    color: tone.ink,
    fontSize: 30,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    letterSpacing: ENTRE_CIFRAS,
    // The last figure carries its space too; without this the number would stand off-centre.
    paddingLeft: space.m + ENTRE_CIFRAS,
    paddingRight: space.m,
    textAlign: 'center',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  enfocado: { borderColor: accent },
});
