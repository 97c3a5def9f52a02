/*
 * Shows the changes about to be made to an existing contact, one card for each with the old value
 * above the new, and asks for a yes or a no. It writes nothing itself: the caller supplies the
 * list, hears the answer through the callbacks and controls visible. While isSaving is true the
 * confirm button shows as loading and Cancelar is disabled.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { CambioContacto } from '../../rules/nuevo/actualizacion';
import { Decision } from './Decision';

interface ActualizarContactoModalProps {
  visible: boolean;
  /**
   * Without a name the sentence drops its " de …" part and still reads whole.
   */
  nombre?: string;
  /**
   * The label is the key of each card, so two changes in one list must not share it.
   */
  cambios: CambioContacto[];
  isSaving: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

export function ActualizarContactoModal(props: ActualizarContactoModalProps) {
  const { visible, nombre, cambios, isSaving, onConfirm, onCancel } = props;
  return (
    <Decision
      visible={visible}
      icon="refresh-cw"
      titulo="Actualizar contacto"
      texto={`Se actualizarán estos datos${nombre ? ` de ${nombre}` : ''}:`}
      lineas={2}
      onCancel={onCancel}
      botones={
        <>
          <Button size="lg" icon="check" style={styles.largo} loading={isSaving} onPress={onConfirm}>
            Confirmar actualización
          </Button>
          <Button variant="ghost" disabled={isSaving} onPress={onCancel}>
            Cancelar
          </Button>
        </>
      }
    >
      {cambios.map(({ label, de, a }) => (
        <Card key={label} variant="outlined" padding="sm">
          <Text variant="caption" strong tone="muted" style={styles.campo}>
            {label}
          </Text>
          <Text tone="muted" style={de ? styles.tachado : styles.vacio}>
            {de ?? '(vacío)'}
          </Text>
          <View style={styles.nuevo}>
            <Icono name="arrow-down" size={16} color={tone.success} />
            <Text strong style={styles.valor}>
              {a}
            </Text>
          </View>
        </Card>
      ))}
    </Decision>
  );
}

/**
 * An old value is struck through, while a missing one is in italics, so that "(vacío)" is not
 * taken for text that the contact held.
 */
const styles = StyleSheet.create({
  largo: { paddingHorizontal: space.s },
  campo: { textTransform: 'uppercase' },
  tachado: { textDecorationLine: 'line-through' },
  vacio: { fontStyle: 'italic' },
  nuevo: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  valor: { flex: 1 },
});
