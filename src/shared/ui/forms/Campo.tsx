import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { accent, fontSize, slate, space, tone } from '../theme/tokens';
import { cajaCampo } from './cajaCampo';
import { Etiqueta, type PalabrasCampo } from './Etiqueta';

export interface CampoProps extends TextInputProps, PalabrasCampo {
  label: string;
  /** Stands inside the field, at its right end: a unit, a button of 44 points. */
  right?: ReactNode;
  ref?: Ref<TextInput>;
}

export function Campo({ label, error, help, right, style, onFocus, onBlur, ...props }: CampoProps) {
  const [focused, setFocused] = useState(false);
  const off = props.editable === false;
  return (
    <Etiqueta label={label} error={error} help={help} silent>
      <View
        style={[
          cajaCampo.box,
          focused && cajaCampo.focused,
          Boolean(error) && cajaCampo.wrong,
          off && cajaCampo.off,
        ]}
      >
        <TextInput
          accessibilityLabel={label}
          accessibilityHint={error || help}
          placeholderTextColor={slate[500]}
          selectionColor={accent}
          // An iPhone leaves a field that scrolls by itself below the keyboard.
          scrollEnabled={!props.multiline}
          {...props}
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
        {right ? <View style={styles.right}>{right}</View> : null}
      </View>
    </Etiqueta>
  );
}

const styles = StyleSheet.create({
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
  right: { justifyContent: 'center', paddingRight: space.m },
});
