/*
 * Offers the two ways to save a review: posting the invoice or leaving it as a draft. A single
 * reason governs posting: it is shown above the button, read out as its hint, and disables it. The
 * draft asks less of the form, only that its lines are complete, but it too waits for a check or a
 * write under way.
 */
import { StyleSheet } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';

import type { FormularioRecibida } from '../../rules/formulario';
import { lineasCompletas } from '../../rules/lineas';
import { motivoNoContabilizar } from '../../rules/motivoNoContabilizar';

interface PieRevisionProps {
  form: FormularioRecibida;
  /**
   * Only chooses which button shows the spinner; `ocupada` is what disables them both during a
   * write.
   */
  enCurso: 'guardar' | 'contabilizar' | null;
  /** A write is under way, be it from here or not. */
  ocupada: boolean;
  /** The form is a copy that a read under way may replace: saved now, it would overwrite the newer invoice. */
  comprobando: boolean;
  onContabilizar: () => void;
  onGuardar: () => void;
}

export function PieRevision({
  form,
  enCurso,
  ocupada,
  comprobando,
  onContabilizar,
  onGuardar,
}: PieRevisionProps) {
  // The form's own reason wins: the text about the check appears only when nothing in the form
  // prevents posting. Null leaves `ocupada` as the one thing that can still hold the button.
  const motivo = motivoNoContabilizar(form) ?? (comprobando ? 'Comprobando si ha cambiado…' : null);
  return (
    <>
      {motivo ? (
        <Text variant="caption" tone="warning" strong numberOfLines={1} style={styles.motivo}>
          {motivo}
        </Text>
      ) : null}
      <Button
        size="lg"
        icon="check"
        accessibilityHint={motivo ?? 'Guarda y contabiliza'}
        disabled={motivo !== null || ocupada}
        loading={enCurso === 'contabilizar' && 'icon'}
        onPress={onContabilizar}
      >
        Contabilizar
      </Button>
      <Button
        variant="ghost"
        underlined
        size="sm"
        accessibilityHint="Guarda sin contabilizar"
        disabled={!lineasCompletas(form.lineas) || comprobando || ocupada}
        loading={enCurso === 'guardar'}
        onPress={onGuardar}
      >
        Dejar en borrador
      </Button>
    </>
  );
}

const styles = StyleSheet.create({ motivo: { textAlign: 'center' } });
