/*
 * Offers the hours from 7 to 21 in a row that scrolls sideways, and reports the tapped one as a
 * number.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { padded } from '@/shared/format/calendario';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { space } from '@/shared/ui/theme/tokens';

const PRIMERA = 7;
const HORAS = Array.from({ length: 15 }, (_hora, i) => [String(PRIMERA + i), padded(PRIMERA + i)] as const);
/**
 * Both the width of the row and the opening offset count on this: 15 hours take 780. With hora 12
 * the row opens at (12 - 7 - 2) * 52 = 156, two hours before the chosen one; up to 9 it stays at
 * 0.
 */
const ANCHO_HORA = 52;

/** The hours of a working day. It opens with the chosen one in sight. */
export function FilaHoras({ hora, onChange }: { hora: number; onChange: (hora: number) => void }) {
  // Used once the content has its size, since before that there is nothing to scroll through.
  const fila = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={fila}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() =>
        fila.current?.scrollTo({ x: Math.max(0, hora - PRIMERA - 2) * ANCHO_HORA, animated: false })
      }
      style={styles.fila}
    >
      <View style={styles.horas}>
        <Pastillas
          label="Hora"
          options={HORAS}
          value={String(hora)}
          onChange={(una) => onChange(Number(una))}
        />
      </View>
    </ScrollView>
  );
}

/**
 * The negative margin lets the row scroll to the edges of its container, and the inner margin puts
 * the first hour back in line.
 */
const styles = StyleSheet.create({
  fila: { marginHorizontal: -space.l },
  horas: { width: HORAS.length * ANCHO_HORA, marginHorizontal: space.l },
});
