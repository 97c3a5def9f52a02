/*
 * Shows a horizontal strip of numbered chips, one for each entry in the answers, and scrolls it so
 * that the current chip sits near the middle. The strip measures its own width on layout, and that
 * width and the current position together decide the scroll offset. Positions count from zero in
 * the code and from one on the chips.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate, space } from '@/shared/ui/theme/tokens';

import type { Respuestas } from '../rules/intento';

const LADO = 36;
/**
 * From the start of one chip to the start of the next. It has to agree with the chip width and the
 * gap in the styles below, or the scrolling drifts further off with each question.
 */
const PASO = LADO + space.s;

interface MapaPreguntasProps {
  respuestas: Respuestas;
  actual: number;
  onIr: (pregunta: number) => void;
}

/** One chip for each question: answered ones are tinted, the current one is solid and always in sight. */
export function MapaPreguntas({ respuestas, actual, onIr }: MapaPreguntasProps) {
  const lista = useRef<ScrollView>(null);
  const [ancho, setAncho] = useState(0);

  useEffect(() => {
    // Left padding, whole steps up to the chip and half a step more give about its centre; taking
    // off half the strip puts that in the middle. For actual = 4 that is space.l + 4.5 steps -
    // ancho / 2. The first chips would give a negative offset, hence the floor of 0.
    lista.current?.scrollTo({ x: Math.max(0, space.l + (actual + 0.5) * PASO - ancho / 2) });
  }, [actual, ancho]);

  return (
    <ScrollView
      ref={lista}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
      onLayout={({ nativeEvent }) => setAncho(nativeEvent.layout.width)}
    >
      {respuestas.map((respuesta, i) => (
        <Pressable
          key={i}
          accessibilityRole="button"
          accessibilityLabel={`Pregunta ${i + 1}${respuesta === null ? '' : ', respondida'}`}
          aria-current={i === actual}
          hitSlop={{ top: 6, bottom: 6, left: 4, right: 4 }}
          onPress={() => onIr(i)}
          style={[styles.chip, respuesta !== null && styles.answered, i === actual && styles.current]}
        >
          <Text variant="caption" strong figures tone={i === actual ? 'white' : 'ink'}>
            {i + 1}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // It runs to both edges, so that cut chips tell that there are more.
  strip: { flexGrow: 0, marginHorizontal: -space.l },
  content: { gap: space.s, paddingHorizontal: space.l, paddingVertical: space.xs },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    width: LADO,
    height: LADO,
    borderRadius: LADO / 2,
    backgroundColor: slate[100],
  },
  answered: { backgroundColor: KovriColors.bgSoftBlue },
  current: { backgroundColor: KovriColors.blue },
});
