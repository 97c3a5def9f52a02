import { StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { Modalidad } from '../../types';
import { MODALIDADES } from './modalidades';

interface CabeceraCursoProps {
  nombre: string;
  modalidad: Modalidad;
  /** It stands over the camera's picture. */
  enCamara?: boolean;
  onVolver: () => void;
}

/** What is being clocked, and the way back to choosing it. */
export const CabeceraCurso = ({ nombre, modalidad, enCamara = false, onVolver }: CabeceraCursoProps) => (
  <View style={styles.fila}>
    <BotonIcono
      icon="arrow-left"
      label="Volver a la configuración"
      accessibilityHint={
        enCamara
          ? 'Detiene la cámara y vuelve al selector de curso y modalidad'
          : 'Vuelve al selector de curso y modalidad'
      }
      color={enCamara ? tone.white : tone.ink}
      onPress={onVolver}
    />
    <Text
      variant="headline"
      tone={enCamara ? 'white' : 'ink'}
      accessibilityRole="header"
      numberOfLines={1}
      style={styles.nombre}
    >
      {nombre}
    </Text>
    <Insignia icon={MODALIDADES[modalidad].icon} color={tone.navy} background={tone.navySoft}>
      {MODALIDADES[modalidad].label}
    </Insignia>
  </View>
);

const styles = StyleSheet.create({
  // The arrow, not its touch target, stands in line with what is below it.
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginLeft: -space.m },
  nombre: { flex: 1 },
});
