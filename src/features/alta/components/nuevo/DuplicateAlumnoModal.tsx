/*
 * Says that the student is already registered and offers four ways on: update the contact, open
 * it, create another all the same, or cancel. The buttons only call back, and the caller acts and
 * controls visible. Without existing there is no card and the two buttons that need the contact
 * are disabled, while creating and cancelling still work.
 */
import { StyleSheet, View } from 'react-native';

import type { RespuestaDuplicado } from '@/features/contactos';
import { unir } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import { Iniciales } from '../Iniciales';
import { Decision } from './Decision';

/**
 * Both borrowed fields are optional, so the dialog can be mounted before a duplicate has turned
 * up. An empty or absent message gives way to a fixed sentence.
 */
interface DuplicateAlumnoModalProps extends Partial<Pick<RespuestaDuplicado, 'existing' | 'message'>> {
  visible: boolean;
  onActualizar: () => void;
  onVerExistente: () => void;
  onCrearIgual: () => void;
  onCancel: () => void;
}

/**
 * The rest object elegir holds the four callbacks. Its onCancel serves both the Cancelar button
 * and the closing of the frame itself.
 */
export function DuplicateAlumnoModal({ visible, existing, message, ...elegir }: DuplicateAlumnoModalProps) {
  return (
    <Decision
      visible={visible}
      icon="user-check"
      titulo="Este alumno ya existe"
      texto={message || 'Ya hay un contacto registrado con este documento.'}
      onCancel={elegir.onCancel}
      botones={
        <>
          <Button size="lg" style={styles.largo} disabled={!existing} onPress={elegir.onActualizar}>
            Actualizar con lo escaneado
          </Button>
          <Button size="lg" variant="outline" disabled={!existing} onPress={elegir.onVerExistente}>
            Ver ficha existente
          </Button>
          <Button variant="ghost" accent={tone.danger} onPress={elegir.onCrearIgual}>
            Crear de todos modos
          </Button>
          <Button variant="ghost" onPress={elegir.onCancel}>
            Cancelar
          </Button>
        </>
      }
    >
      {existing ? (
        <Card variant="outlined" padding="sm" style={styles.contacto}>
          <Iniciales nombre={existing.nombre_completo} color="accent" />
          <View style={styles.datos}>
            <Text strong numberOfLines={1}>
              {existing.nombre_completo}
            </Text>
            <Text variant="caption" tone="muted" figures>
              {unir(existing.dni_nie, existing.telefono)}
            </Text>
          </View>
        </Card>
      ) : null}
    </Decision>
  );
}

const styles = StyleSheet.create({
  largo: { paddingHorizontal: space.s },
  contacto: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  datos: { flex: 1 },
});
