/*
 * Shows a topic's name, a badge once it is learned and, where marking by hand applies, a discreet
 * button that switches the mark on or off. The button needs both a topic without an evaluation and
 * a token.
 */
import { StyleSheet, View } from 'react-native';

import { type TemaCurso, useMarcarAprendido, VERDE_AULA } from '@/features/aula/base';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import { BotonMarcar } from '../BotonMarcar';

/** The topic's name and whether it is learned. Without an evaluation, the student says so by hand. */
export function CabeceraTema({ tema, token }: { tema: TemaCurso; token: string | undefined }) {
  // Supplies only the progress and the error of the request. The badge and the button's text
  // follow tema.aprendido, so they change when the parent passes a new tema, and each press asks
  // for the opposite of that value: a learned topic sends marcar: false.
  const marcar = useMarcarAprendido();
  const { id, nombre, aprendido, tiene_evaluacion } = tema;
  return (
    <View style={styles.header}>
      <Text variant="title" role="heading">
        {nombre}
      </Text>
      {aprendido && (
        <Insignia icon="check" color={tone.white} background={VERDE_AULA}>
          Aprendido
        </Insignia>
      )}
      {!tiene_evaluacion && token !== undefined && (
        <BotonMarcar
          discreto
          texto={aprendido ? 'Desaprender' : 'Marcar el tema como aprendido'}
          icon={aprendido ? 'rotate-ccw' : 'check'}
          enviando={marcar.isPending}
          error={marcar.error}
          onPress={() => marcar.mutate({ tipo: 'tema', id, marcar: !aprendido })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'flex-start', gap: space.s },
});
