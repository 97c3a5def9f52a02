/*
 * Shows the possible days in a horizontal strip and keeps it scrolled to a useful place. The
 * chosen day belongs to the parent and comes back as `activeKey`; only the scroll position is kept
 * here. That position is in `x`, which the arrows, "Hoy" and the user's own scrolling all update,
 * and the effect reads it to decide whether a newly chosen day needs bringing into view.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { isoDe, sameYMD } from '@/shared/format/calendario';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import { ANCHO_DIA, DiaDestino } from './DiaDestino';

/**
 * From the start of one day to the next, so it has to match the day's width plus the `gap` of
 * `styles.dias`.
 */
const PASO = ANCHO_DIA + space.s;
const SEMANA = 7 * PASO;

interface DayStripProps {
  dias: Date[];
  /** The destination's day; empty while there is none. */
  activeKey: string;
  hoy: Date;
  diaOrigen: Date | null;
  claseCountByDay: Map<string, number>;
  onSelectDay: (dia: Date) => void;
}

/** Where the strip stands to show a day as its second; null for a day that it does not hold. */
function posicionDe(dias: Date[], key: string) {
  const i = dias.findIndex((dia) => isoDe(dia) === key);
  // The day before stays in sight: index 5 gives four steps, while 0 and 1 both give 0.
  return i < 0 ? null : Math.max(0, i - 1) * PASO;
}

/** The days to which a class can be copied. */
export function DayStrip({ dias, activeKey, hoy, diaOrigen, claseCountByDay, onSelectDay }: DayStripProps) {
  const tira = useRef<ScrollView>(null);
  // A ref, so scrolling does not render the days again. Zero also stands for "not placed yet":
  // when the content changes size, the strip goes to `inicial` if this is 0 and otherwise stays
  // where it was.
  const x = useRef(0);
  const destino = posicionDe(dias, activeKey);
  // Fixed at mounting: the chosen day, else today, else the beginning.
  const [inicial] = useState(destino ?? posicionDe(dias, isoDe(hoy)) ?? 0);

  function irA(posicion: number, animated = true) {
    x.current = Math.max(0, posicion);
    tira.current?.scrollTo({ x: x.current, animated });
  }

  useEffect(() => {
    // A day up to two steps away is left alone, so a tap on a day in view does not make the strip
    // jump.
    if (destino === null || Math.abs(destino - x.current) <= 2 * PASO) return;
    const timer = setTimeout(() => tira.current?.scrollTo({ x: destino }), 80);
    // A second choice within the 80 ms cancels the first scroll.
    return () => clearTimeout(timer);
  }, [destino]);

  return (
    <View style={columna}>
      <View style={styles.barra}>
        <BotonIcono icon="chevron-left" label="Días anteriores" onPress={() => irA(x.current - SEMANA)} />
        <Button
          variant="ghost"
          onPress={() => {
            onSelectDay(hoy);
            // Sets `x` before the effect for the new day runs, so that effect has little or no
            // distance left to cover.
            irA(inicial);
          }}
        >
          Hoy
        </Button>
        <BotonIcono icon="chevron-right" label="Días siguientes" onPress={() => irA(x.current + SEMANA)} />
      </View>
      <ScrollView
        ref={tira}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.dias}
        onContentSizeChange={() => irA(x.current || inicial, false)}
        onScroll={({ nativeEvent }) => void (x.current = nativeEvent.contentOffset.x)}
        scrollEventThrottle={32}
      >
        {dias.map((dia) => (
          <DiaDestino
            key={isoDe(dia)}
            dia={dia}
            elegido={isoDe(dia) === activeKey}
            esHoy={sameYMD(dia, hoy)}
            esOrigen={diaOrigen !== null && sameYMD(dia, diaOrigen)}
            conClases={(claseCountByDay.get(isoDe(dia)) ?? 0) > 0}
            onPress={() => onSelectDay(dia)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  barra: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.xs,
  },
  dias: { gap: space.s, paddingHorizontal: space.l },
});
