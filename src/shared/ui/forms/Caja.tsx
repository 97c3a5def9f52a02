import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { useAccent } from '../theme/Accent';
import { fontSize, radius, slate, space, tone } from '../theme/tokens';
import { cajaCampo } from './cajaCampo';
import { useApagado } from './Quieto';

export interface CajaProps extends TextInputProps {
  /** Inside the frame, at its two ends. */
  left?: ReactNode;
  right?: ReactNode;
  wrong?: boolean;
  /** A paler, rounder frame: for what is no part of a form. */
  quiet?: boolean;
  ref?: Ref<TextInput>;
}

/** A text input in its frame, without words around it: what `Campo` and `Buscador` are made of. */
export function Caja({ left, right, wrong, quiet, style, onFocus, onBlur, ...props }: CajaProps) {
  const [focused, setFocused] = useState(false);
  const accent = useAccent();
  const off = useApagado(props.editable === false);
  return (
    <View
      style={[
        cajaCampo.box,
        quiet && styles.quiet,
        focused && { borderColor: accent, boxShadow: `0 0 0 1px ${accent}` },
        wrong && cajaCampo.wrong,
        off && cajaCampo.off,
      ]}
    >
      {left}
      <TextInput
        placeholderTextColor={slate[500]}
        selectionColor={accent}
        // An iPhone leaves a field that scrolls by itself below the keyboard.
        scrollEnabled={!props.multiline}
        {...props}
        editable={!off}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.input, props.multiline && styles.multiline, style]}
      />
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  quiet: { borderColor: slate[300], borderRadius: radius.m },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    fontSize: fontSize.headline,
    color: tone.ink,
    // A browser's own ring has no width to take away until it has a style.
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  multiline: { minHeight: 96, paddingTop: space.m, textAlignVertical: 'top' },
});
