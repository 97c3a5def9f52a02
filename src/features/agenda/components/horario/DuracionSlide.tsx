import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { useSujetarScroll } from '@/shared/ui/screen/scrollSujeto';
import { SOLO_ARRASTRE } from '@/shared/ui/screen/soloArrastre';
import { radius, slate, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { useArrastre } from '@/shared/hooks/useArrastre';
import { posicionTras, topeDe } from '../../rules/deslizador';

/** A touch on an arrow that moves further than this is a drag. */
const TOQUE = 6;

interface DuracionSlideProps {
  valor: number;
  /** In ascending order. */
  opciones: number[];
  onChange: (valor: number) => void;
  /** Minutes when left out. */
  formato?: (valor: number) => string;
  /** The greatest value that fits. */
  maximo?: number | null;
}

const Flecha = ({ icon, onPress }: { icon: 'chevron-up' | 'chevron-down'; onPress?: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={icon === 'chevron-up' ? 'Alargar' : 'Acortar'}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.flecha, !onPress && styles.off]}
  >
    <Icono name={icon} size={22} color={tone.navy} />
  </Pressable>
);

/** Steps through lengths with its arrows, or with a drag up or down. The sheet does not scroll under it. */
export function DuracionSlide({ valor, opciones, onChange, formato, maximo }: DuracionSlideProps) {
  // The position at which the drag under way began.
  const [cogidaEn, setCogidaEn] = useState<number | null>(null);
  useSujetarScroll(cogidaEn !== null);

  const off = useApagado();
  const posicion = Math.max(0, opciones.indexOf(valor));
  const tope = topeDe(opciones, posicion, maximo);
  const alargar = !off && posicion < tope ? () => onChange(opciones[posicion + 1]!) : undefined;
  const acortar = !off && posicion > 0 ? () => onChange(opciones[posicion - 1]!) : undefined;

  const arrastre = useArrastre({
    reclama: ({ dx, dy }) => !off && Math.abs(dy) > Math.max(TOQUE, Math.abs(dx)),
    onInicio: () => setCogidaEn(posicion),
    onMover({ dy }) {
      const nuevo = opciones[posicionTras(cogidaEn ?? posicion, -dy, tope)]!;
      if (nuevo !== valor) onChange(nuevo);
    },
    onSoltar: () => setCogidaEn(null),
    onCancelar: () => setCogidaEn(null),
  });

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={`Duración ${formato?.(valor) ?? `${valor} minutos`}`}
      accessibilityHint="Desliza arriba para alargar y abajo para acortar"
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        (nativeEvent.actionName === 'increment' ? alargar : acortar)?.()
      }
      {...arrastre}
      onStartShouldSetResponder={() => true}
      style={[styles.caja, SOLO_ARRASTRE, cogidaEn !== null && styles.cogida]}
    >
      <Flecha icon="chevron-down" onPress={acortar} />
      <Text variant="headline" figures style={styles.valor}>
        {formato ? formato(valor) : valor}
        {formato ? null : (
          <Text variant="caption" tone="muted">
            {' min'}
          </Text>
        )}
      </Text>
      <Flecha icon="chevron-up" onPress={alargar} />
    </View>
  );
}

const styles = StyleSheet.create({
  caja: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  cogida: { borderColor: tone.navy, backgroundColor: tone.navySoft },
  valor: { flex: 1, textAlign: 'center' },
  flecha: { alignItems: 'center', justifyContent: 'center', width: touchTarget, height: 46 },
  off: { opacity: 0.25 },
});
