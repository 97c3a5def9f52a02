/*
 * Draws a row of equal buttons, one for each entry of a fixed table, and calls the handler that
 * the parent has given under the same key. It keeps no state and decides nothing about what an
 * action does. A button looks faded while it is pressed, and the ITV one also when `conItv` is
 * false; that changes its look alone, so the handler must cope with a press in that case.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { columna } from '@/shared/ui/theme/columna';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { ICONOS_SECCION } from '../iconosSeccion';

/**
 * The order here is the order on screen. `as const` keeps each `clave` a literal type, from which
 * the props are derived.
 */
const ACCIONES = [
  {
    clave: 'gasolina',
    texto: 'Gasolina',
    label: 'Adjuntar ticket de gasolina',
    icono: ICONOS_SECCION.repostajes,
  },
  { clave: 'km', texto: 'Km', label: 'Registrar kilómetros', icono: 'material:speed' },
  { clave: 'taller', texto: 'Taller', label: 'Registrar paso por el taller', icono: ICONOS_SECCION.taller },
  { clave: 'itv', texto: 'ITV', label: 'Subir informe de ITV', icono: ICONOS_SECCION.itv },
] as const;

interface BarraAccionesProps {
  /**
   * Its keys come from the table, so a new entry there does not compile until the parent passes a
   * handler for it.
   */
  acciones: Record<(typeof ACCIONES)[number]['clave'], () => void>;
  /** Without it "ITV" is pale, and still answers. */
  conItv: boolean;
}

/** What is recorded from the car, within reach of a thumb. */
export const BarraAcciones = ({ acciones, conItv }: BarraAccionesProps) => (
  <View style={styles.barra}>
    <View style={styles.fila}>
      {ACCIONES.map(({ clave, texto, label, icono }) => (
        <Pressable
          key={clave}
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={acciones[clave]}
          style={({ pressed }) => [styles.boton, (pressed || (clave === 'itv' && !conItv)) && styles.apagado]}
        >
          <Icono name={icono} color={tone.navy} />
          <Text variant="caption" strong numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.texto}>
            {texto}
          </Text>
        </Pressable>
      ))}
    </View>
  </View>
);

/**
 * The buttons share the width through `flex: 1`, and their labels are held to one line with
 * limited font scaling, so that the row keeps its shape.
 */
const styles = StyleSheet.create({
  barra: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[300],
    backgroundColor: tone.white,
  },
  fila: {
    ...columna,
    flexDirection: 'row',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  boton: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderRadius: radius.m,
    backgroundColor: tone.navySoft,
  },
  apagado: { opacity: 0.5 },
  texto: { color: tone.navy },
});
