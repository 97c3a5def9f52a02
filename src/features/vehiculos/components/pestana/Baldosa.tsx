import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { fontSize, slate, space, tone } from '@/shared/ui/theme/tokens';

interface BaldosaProps {
  label: string;
  icono: NombreIcono;
  valor: string;
  color?: string;
  /** At the top right. */
  nota?: string;
  /** With it the tile is a button; `accion` says what it does. */
  onPress?: () => void;
  accion?: string;
  children?: ReactNode;
}

/** A browser does not shrink a text by itself. Of half the window, margins take 48 points; a letter is 0.54 of its size wide. */
const letraPara = (texto: string, ventana: number) =>
  Math.min(fontSize.headline, (ventana / 2 - 48) / (texto.length * 0.54));

/** One figure of a vehicle, in half a row. */
export function Baldosa({
  label,
  icono,
  valor,
  color = tone.ink,
  nota,
  onPress,
  accion,
  children,
}: BaldosaProps) {
  const { width } = useWindowDimensions();
  const tarjeta = (
    <Card variant="outlined" padding="none" style={styles.tarjeta}>
      <View style={styles.contenido}>
        <View style={styles.cabecera}>
          <View style={styles.nombre}>
            <Icono name={icono} size={14} color={slate[500]} />
            <Text variant="caption" tone="muted" style={styles.etiqueta}>
              {label}
            </Text>
          </View>
          {nota ? (
            <Text variant="caption" tone="muted" figures>
              {nota}
            </Text>
          ) : null}
        </View>
        <Text
          variant="headline"
          figures
          numberOfLines={1}
          adjustsFontSizeToFit
          style={{ color, fontSize: letraPara(valor, width) }}
        >
          {valor}
        </Text>
        {children}
      </View>
    </Card>
  );
  if (!onPress) return <View style={styles.mitad}>{tarjeta}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${accion}`}
      accessibilityValue={{ text: valor }}
      onPress={onPress}
      style={({ pressed }) => [styles.mitad, pressed && styles.pulsada]}
    >
      {tarjeta}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  mitad: { flex: 1 },
  pulsada: { opacity: 0.7 },
  tarjeta: { flexGrow: 1 },
  contenido: { flexGrow: 1, gap: space.xs, padding: space.m },
  cabecera: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.xs,
  },
  nombre: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space.xs,
    flexShrink: 1,
  },
  // "Consumo medio" fills a small phone's tile up to its edge: it wraps only with a larger font.
  etiqueta: { flexShrink: 1, marginRight: -space.s, paddingRight: space.xs },
});
