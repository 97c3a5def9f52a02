import { StyleSheet, View } from 'react-native';

import type { SesionFlashcards } from '@/features/aula/base';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate } from '@/shared/ui/theme/tokens';

import type { Repaso } from '../services/repaso';
import { BotonesGrado } from './BotonesGrado';
import { Carta } from './Carta';

interface EstudiandoProps {
  cartas: SesionFlashcards['cards'];
  repaso: Repaso;
  onRevelar: () => void;
  onCalificar: (grade: number) => void;
}

export const Estudiando = ({ cartas, repaso, onRevelar, onCalificar }: EstudiandoProps) => (
  <>
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${((repaso.actual + 1) / cartas.length) * 100}%` }]} />
    </View>
    <Pantalla
      key={repaso.actual}
      footer={
        repaso.revelada ? (
          <BotonesGrado disabled={repaso.enviando} onCalificar={onCalificar} />
        ) : (
          <Button size="lg" fullWidth icon="eye" onPress={onRevelar}>
            Mostrar respuesta
          </Button>
        )
      }
    >
      <Carta carta={cartas[repaso.actual]!} revelada={repaso.revelada} />
    </Pantalla>
  </>
);

const styles = StyleSheet.create({
  track: { height: 4, backgroundColor: slate[200] },
  fill: { height: 4, backgroundColor: KovriColors.blue },
});
