/*
 * Shows the card in view with a progress bar above it and, in the footer, first the reveal button
 * and then the grades. The review's state decides everything here: revealing swaps the footer, and
 * a grade that goes through moves `actual` on to the next card.
 */
import { StyleSheet, View } from 'react-native';

import type { SesionFlashcards } from '@/features/aula/base';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, space } from '@/shared/ui/theme/tokens';
import { useDeviceClass } from '@/shared/ui/theme/useDeviceClass';

import type { Repaso } from '../jobs/repaso';
import { BotonesGrado } from './BotonesGrado';
import { Carta } from './Carta';

interface EstudiandoProps {
  cartas: SesionFlashcards['cards'];
  repaso: Repaso;
  onRevelar: () => void;
  onCalificar: (grade: number) => void;
}

/**
 * `repaso.actual` must be a valid index into `cartas`, so the list has to be the one the review
 * was created with, and not an empty one.
 */
export function Estudiando({ cartas, repaso, onRevelar, onCalificar }: EstudiandoProps) {
  const tablet = useDeviceClass().deviceClass === 'tablet';
  const carta = <Carta carta={cartas[repaso.actual]!} revelada={repaso.revelada} />;
  // The bar counts the card in view as done: with 20 cards it starts at 5% and is full on the
  // last. The key on Pantalla mounts a new page for each card, so the next one does not inherit
  // the scroll position of the last. The grade buttons stay disabled while a grade is being sent.
  return (
    <>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${((repaso.actual + 1) / cartas.length) * 100}%` }]} />
      </View>
      <Pantalla
        key={repaso.actual}
        background={tablet ? slate[100] : undefined}
        contentStyle={tablet && styles.table}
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
        {tablet ? (
          <Card variant="elevated" style={styles.card}>
            {carta}
          </Card>
        ) : (
          carta
        )}
      </Pantalla>
    </>
  );
}

const styles = StyleSheet.create({
  track: { height: 4, backgroundColor: slate[200] },
  // On a tablet it is a card that lies in the middle of a table.
  table: { justifyContent: 'center' },
  card: { justifyContent: 'center', gap: space.xl, minHeight: 440, padding: 48 },
  fill: { height: 4, backgroundColor: KovriColors.blue },
});
