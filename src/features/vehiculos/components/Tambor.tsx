import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useSujetarScroll } from '@/shared/ui/screen/scrollSujeto';
import { SOLO_ARRASTRE } from '@/shared/ui/screen/soloArrastre';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { aplicarPasoDigito, pasosDeArrastre, pxPorPasoDe } from '../rules/odometro';

/** A touch that moves less than this is a tap. */
const TOQUE_PX = 4;

interface TamborProps {
  digito: string;
  /** The power of ten that it moves. */
  lugar: number;
  /** The figure of all drums together. */
  valor: number;
  apagado: boolean;
  disabled: boolean;
  onChange: (valor: number) => void;
  onTap: () => void;
}

/** One digit of an odometer. It counts from the figure at the start of the drag, so it follows the finger back too. */
export function Tambor({ digito, lugar, valor, apagado, disabled, onChange, onTap }: TamborProps) {
  const [girando, setGirando] = useState(false);
  const inicio = useRef({ x: 0, y: 0, base: 0, pasos: 0, movido: false });
  useSujetarScroll(girando);

  function coger({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    inicio.current = { x: pageX, y: pageY, base: valor, pasos: 0, movido: false };
    setGirando(true);
    // Keeps the scroll views of Android from taking the finger.
    return true;
  }

  function mover({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    const { x, y, base, pasos: antes } = inicio.current;
    if (Math.max(Math.abs(pageX - x), Math.abs(pageY - y)) >= TOQUE_PX) inicio.current.movido = true;
    const pasos = pasosDeArrastre(pageY - y, pxPorPasoDe(lugar));
    if (disabled || pasos === antes) return;
    inicio.current.pasos = pasos;
    onChange(aplicarPasoDigito(base, lugar, pasos));
  }

  function soltar(event: GestureResponderEvent) {
    setGirando(false);
    if (disabled || inicio.current.movido) return;
    // The mouse events that a browser sends after a touch would take the focus from the field again.
    event.preventDefault();
    onTap();
  }

  const flecha = girando ? tone.navy : slate[400];
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={`Dígito ${digito}`}
      aria-disabled={disabled}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        if (!disabled)
          onChange(aplicarPasoDigito(valor, lugar, nativeEvent.actionName === 'increment' ? 1 : -1));
      }}
      onStartShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={coger}
      onResponderMove={mover}
      onResponderRelease={soltar}
      onResponderTerminate={() => setGirando(false)}
      style={[styles.tambor, SOLO_ARRASTRE, girando && styles.girando, disabled && styles.off]}
    >
      <Icono name="chevron-up" size={16} color={flecha} />
      <Text
        variant="display"
        figures
        maxFontSizeMultiplier={1.2}
        style={{ color: apagado ? slate[300] : tone.navy }}
      >
        {digito}
      </Text>
      <Icono name="chevron-down" size={16} color={flecha} />
    </View>
  );
}

const styles = StyleSheet.create({
  tambor: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: space.xs,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.s,
    backgroundColor: slate[50],
  },
  girando: { borderColor: tone.navy, backgroundColor: tone.navySoft },
  off: { opacity: 0.5 },
});
