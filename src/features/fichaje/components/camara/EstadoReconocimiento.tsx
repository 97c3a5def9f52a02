import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { debeSugerirFirma, type EstadoCamara, textoEstadoCamara } from '../../rules/camara';
import { AMBAR, VELO } from './colores';

interface EstadoReconocimientoProps {
  estado: EstadoCamara;
  /** There is a reference face to compare with. */
  hayCaras: boolean;
  /** The label of the button for signing. */
  textoBoton: string;
}

/** Tells whoever stands before the camera what it is doing. */
export const EstadoReconocimiento = ({ estado, hayCaras, textoBoton }: EstadoReconocimientoProps) => (
  <View style={styles.banda} accessibilityLiveRegion="polite">
    <View style={styles.linea}>
      {!hayCaras || estado.fase === 'analizando' ? (
        <ActivityIndicator size="small" color={tone.white} />
      ) : null}
      <Text variant="headline" tone="white" style={styles.texto}>
        {textoEstadoCamara(estado, hayCaras)}
      </Text>
    </View>
    {debeSugerirFirma(estado) ? (
      <Text strong style={[styles.texto, styles.sugerencia]}>{`Toca «${textoBoton}»`}</Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  banda: {
    alignItems: 'center',
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.l,
    backgroundColor: VELO,
  },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  texto: { flexShrink: 1, textAlign: 'center' },
  sugerencia: { color: AMBAR },
});
