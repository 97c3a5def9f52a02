/*
 * Asks for the reason of a correction, with a line below that holds the error or the minimum
 * length, and a counter. The text and its error both come from the parent, which does the
 * validation.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { space } from '@/shared/ui/theme/tokens';

import { MOTIVO_MIN } from '../../rules/utilRectificativa';

interface CampoMotivoProps {
  motivo: string;
  onChange: (motivo: string) => void;
  /**
   * Null means no error. An empty text would still mark the box as wrong, and would blank the
   * hint.
   */
  error: string | null;
  disabled: boolean;
}

/**
 * The counter ignores blanks at both ends: "  abc " counts 3, though the box keeps the text as
 * typed.
 */
export const CampoMotivo = ({ motivo, onChange, error, disabled }: CampoMotivoProps) => (
  <View style={styles.campo}>
    <Caja
      multiline
      placeholder="Por qué se rectifica (aparece en la rectificativa)"
      accessibilityLabel="Motivo de la rectificación"
      editable={!disabled}
      wrong={error !== null}
      value={motivo}
      onChangeText={onChange}
    />
    <View style={styles.pie}>
      <Text
        variant="caption"
        tone={error ? 'danger' : 'muted'}
        accessibilityLiveRegion="polite"
        style={styles.nota}
      >
        {error ?? `Mínimo ${MOTIVO_MIN} caracteres`}
      </Text>
      <Text variant="caption" tone="muted" figures>
        {motivo.trim().length}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  campo: { gap: space.xs },
  pie: { flexDirection: 'row', gap: space.m },
  nota: { flex: 1 },
});
