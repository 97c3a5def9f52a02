/*
 * Draws the button that marks something as learned, with the reason for a failed attempt below it.
 * It holds no state: the caller passes in whether a request is running, its error and the press
 * handler, and mensajeErrorMarca turns the error into text. The discreet form is a ghost button at
 * the start of the line; the other form is large and takes the full width.
 */
import { StyleSheet, View } from 'react-native';

import { AZUL_AULA, VERDE_AULA } from '@/features/aula/base';
import { Button } from '@/shared/ui/basics/Button';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { mensajeErrorMarca } from '../rules/mensajeErrorMarca';

interface BotonMarcarProps {
  texto?: string;
  icon?: NombreIcono;
  /** Stands beside more important things. */
  discreto?: boolean;
  /** Learned: there is nothing left to press. */
  hecho?: boolean;
  enviando: boolean;
  /** Why the last mark failed, if it did. */
  error: Error | null;
  onPress: () => void;
}

/**
 * When hecho is set the button is disabled, takes the green accent and reads "Aprendido" whatever
 * texto says. discreto is tested first for the style, so the done style applies only to the large
 * form.
 */
export function BotonMarcar({
  texto = 'Marcar como aprendido',
  icon = 'check',
  discreto = false,
  hecho = false,
  enviando,
  error,
  onPress,
}: BotonMarcarProps) {
  return (
    <View style={styles.frame}>
      <Button
        variant={discreto ? 'ghost' : 'primary'}
        size={discreto ? 'md' : 'lg'}
        fullWidth={!discreto}
        icon={icon}
        loading={enviando && discreto ? 'icon' : enviando}
        disabled={hecho}
        accent={hecho ? VERDE_AULA : AZUL_AULA}
        style={discreto ? styles.discreet : hecho && styles.done}
        onPress={onPress}
      >
        {hecho ? 'Aprendido' : texto}
      </Button>
      {error ? (
        <Text tone="danger" style={!discreto && styles.centred} accessibilityLiveRegion="polite">
          {mensajeErrorMarca(error)}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: space.s },
  discreet: { alignSelf: 'flex-start', paddingHorizontal: 0 },
  done: { opacity: 1 },
  centred: { textAlign: 'center' },
});
