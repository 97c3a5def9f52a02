/*
 * Draws a step of a topic as a row with its state circle, an icon, a label and a line of
 * description. Where the press leads is left to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { AZUL_AULA } from '@/features/aula/base';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';

import { EstadoCirculo } from '../EstadoCirculo';

interface FilaPiezaProps {
  hecha: boolean;
  icon: NombreIcono;
  label: string;
  desc: string;
  disabled: boolean;
  onPress: () => void;
}

/** A step of a topic that opens a screen of its own. */
export function FilaPieza({ hecha, icon, label, desc, disabled, onPress }: FilaPiezaProps) {
  // The circle has no text of its own, so the state is added to the spoken label: a finished step
  // is read as "Preguntas, hecho".
  return (
    <Fila label={hecha ? `${label}, hecho` : label} disabled={disabled} onPress={onPress}>
      <EstadoCirculo hecho={hecha} />
      <Icono name={icon} size={22} color={AZUL_AULA} />
      <View style={styles.texts}>
        <Text strong>{label}</Text>
        <Text variant="caption" tone="muted">
          {desc}
        </Text>
      </View>
    </Fila>
  );
}

const styles = StyleSheet.create({ texts: { flex: 1 } });
