import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';

import { fechaLarga } from '@/shared/format/calendario';
import { capitalizeFirst } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import { enPunto } from '../../rules/copia';
import type { RangoOcupado } from '../../rules/ocupacion';
import { HORAS_DIA } from '../../rules/tramos';
import { FilaHora } from './FilaHora';

const HORAS = HORAS_DIA.map((hora) => Number(hora) * 60);

interface DayTimelineProps {
  dia: Date;
  ocupados: RangoOcupado[];
  inicioMin: number;
  duracionMin: number;
  /** It opens at the hour of this minute. */
  referenciaMin: number;
  onSelectTramo: (minuto: number) => void;
}

/** A day in quarters of an hour: what is taken, and where the copy would lie. */
export function DayTimeline({ dia, referenciaMin, ...eleccion }: DayTimelineProps) {
  const lista = useRef<ScrollView>(null);
  const colocada = useRef(false);
  const referencia = Math.min(HORAS.at(-1)!, Math.max(HORAS[0]!, enPunto(referenciaMin)));

  // Rows grow with what they hold, so the place of one is known only once it is laid out.
  function colocar({ nativeEvent }: LayoutChangeEvent) {
    if (colocada.current) return;
    colocada.current = true;
    const y = referencia === HORAS[0] ? 0 : nativeEvent.layout.y - 40;
    requestAnimationFrame(() => lista.current?.scrollTo({ y, animated: false }));
  }

  return (
    <ScrollView ref={lista} contentContainerStyle={styles.contenido} keyboardShouldPersistTaps="handled">
      <View>
        <Text variant="headline" accessibilityRole="header">
          {capitalizeFirst(fechaLarga(dia))}
        </Text>
        <Text variant="caption" tone="muted">
          Toca un cuarto libre para elegir la hora
        </Text>
      </View>
      {HORAS.map((hora) => (
        <View key={hora} onLayout={hora === referencia ? colocar : undefined}>
          <FilaHora hora={hora} {...eleccion} />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ contenido: { ...columna, gap: space.s, padding: space.l } });
