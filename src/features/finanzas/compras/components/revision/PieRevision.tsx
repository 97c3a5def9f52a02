import { StyleSheet } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';

import type { FormularioRecibida } from '../../rules/formulario';
import { lineasCompletas } from '../../rules/lineas';
import { motivoNoContabilizar } from '../../rules/motivoNoContabilizar';

interface PieRevisionProps {
  form: FormularioRecibida;
  enCurso: 'guardar' | 'contabilizar' | null;
  onContabilizar: () => void;
  onGuardar: () => void;
}

export function PieRevision({ form, enCurso, onContabilizar, onGuardar }: PieRevisionProps) {
  const motivo = motivoNoContabilizar(form);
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
        disabled={motivo !== null || enCurso !== null}
        loading={enCurso === 'contabilizar' && 'icon'}
        onPress={onContabilizar}
      >
        Contabilizar
      </Button>
      <Button
        variant="ghost"
        size="sm"
        accessibilityHint="Guarda sin contabilizar"
        disabled={!lineasCompletas(form.lineas) || enCurso !== null}
        loading={enCurso === 'guardar'}
        onPress={onGuardar}
      >
        Dejar en borrador
      </Button>
    </>
  );
}

const styles = StyleSheet.create({ motivo: { textAlign: 'center' } });
