import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { Icono } from './Icono';
import { Text } from './Text';
import { accent, fontSize, radius, slate, space, tone } from './tokens';

export interface CampoProps extends TextInputProps {
  /** Stands above the field, unless the placeholder says the same. */
  label: string;
  /** What is wrong with the value, in words; it takes the place of the help. */
  error?: string | null;
  help?: string;
  /** Stands inside the field, at its right end: a unit, a button of 44 points. */
  right?: ReactNode;
  ref?: Ref<TextInput>;
}

export function Campo({ label, error, help, right, style, onFocus, onBlur, ...props }: CampoProps) {
  const [focused, setFocused] = useState(false);
  const off = props.editable === false;
  const note = error || help;
  return (
    <View style={styles.field}>
      {label !== props.placeholder && (
        <Text variant="caption" strong tone="muted" aria-hidden>
          {label}
        </Text>
      )}
      <View
        style={[styles.box, focused && styles.focused, Boolean(error) && styles.wrong, off && styles.off]}
      >
        <TextInput
          accessibilityLabel={label}
          accessibilityHint={note}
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
      {note ? (
        <View style={styles.note} accessibilityLiveRegion="polite">
          {error ? <Icono name="alert-circle" size={14} color={tone.danger} /> : null}
          <Text variant="caption" tone={error ? 'danger' : 'muted'} style={styles.noteText}>
            {note}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.xs },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderWidth: 1.5,
    borderColor: slate[400],
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  focused: { borderColor: accent },
  wrong: { borderColor: tone.danger },
  off: { backgroundColor: slate[100], borderColor: slate[200] },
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
  note: { flexDirection: 'row', gap: space.xs, alignItems: 'center' },
  noteText: { flex: 1 },
});
