import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { space, tone } from '../theme/tokens';

export interface PalabrasCampo {
  /** What the field is for; stands above it. */
  label?: string;
  /** What is wrong with the value, in words; it takes the place of the help. */
  error?: string | null;
  help?: string;
}

interface EtiquetaProps extends PalabrasCampo {
  /** True when the field itself tells a screen reader its label. */
  silent?: boolean;
  /** A word in amber after the label, which asks for attention. */
  mark?: string;
  children: ReactNode;
}

/** The words above and below a field. */
export function Etiqueta({ label, error, help, silent = false, mark, children }: EtiquetaProps) {
  const note = error || help;
  return (
    <View style={styles.field}>
      {label ? (
        <Text variant="caption" strong tone="muted" aria-hidden={silent}>
          {label}
          {mark ? <Text variant="caption" tone="warning">{` ${mark}`}</Text> : null}
        </Text>
      ) : null}
      {children}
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
  note: { flexDirection: 'row', gap: space.xs, alignItems: 'center' },
  noteText: { flex: 1 },
});
