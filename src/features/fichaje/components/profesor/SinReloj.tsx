/*
 * Fills the screen with a message and its buttons when clocking cannot go on as usual. The way
 * back is always offered, and a further action comes above it if the caller gives one.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje, type MensajeProps } from '@/shared/ui/states/Mensaje';
import { space } from '@/shared/ui/theme/tokens';

/**
 * Icon and title are not read here: they travel on to `Mensaje` as they are.
 */
interface SinRelojProps extends Pick<MensajeProps, 'icon' | 'title'> {
  /** What can be done about it, beside going back. */
  accion?: { texto: string; onPress: () => void };
  onVolver: () => void;
}

/** Says why there is neither a list nor a camera. */
export const SinReloj = ({ accion, onVolver, ...mensaje }: SinRelojProps) => (
  <Pantalla headerless>
    <Mensaje {...mensaje}>
      <View style={styles.botones}>
        {accion ? (
          <Button size="lg" onPress={accion.onPress}>
            {accion.texto}
          </Button>
        ) : null}
        <Button size="lg" variant="outline" onPress={onVolver}>
          Volver
        </Button>
      </View>
    </Mensaje>
  </Pantalla>
);

const styles = StyleSheet.create({ botones: { gap: space.s } });
