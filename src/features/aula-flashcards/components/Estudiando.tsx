/*
 * Shows a review under way: a progress track, the current card, and a footer that offers either
 * the reveal button or the grades. Everything shown comes from `repaso`, and taps only go up
 * through the two callbacks.
 */
import { StyleSheet, View } from 'react-native';

import type { SesionFlashcards } from '@/features/aula';
import { Button } from '@/shared/ui/Button';
import { KovriColors } from '@/shared/ui/KovriColors';
import { Pantalla } from '@/shared/ui/Pantalla';
import { slate } from '@/shared/ui/tokens';

import type { Repaso } from '../services/repaso';
import { BotonesGrado } from './BotonesGrado';
import { Carta } from './Carta';

interface EstudiandoProps {
  cartas: SesionFlashcards['cards'];
  repaso: Repaso;
  onRevelar: () => void;
  onCalificar: (grade: number) => void;
}

/**
 * The track counts the card on screen: with 10 cards, `actual` 0 gives (0 + 1) / 10 = 10% and
 * `actual` 9 gives 100%. The key remounts `Pantalla` for each card, so no state inside it carries
 * over.
 */
export const Estudiando = ({ cartas, repaso, onRevelar, onCalificar }: EstudiandoProps) => (
  <>
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${((repaso.actual + 1) / cartas.length) * 100}%` }]} />
    </View>
    <Pantalla
      key={repaso.actual}
      pie={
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
