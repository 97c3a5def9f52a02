import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { accent, radius, slate, space, tone } from '../theme/tokens';
import { useApagado } from './Quieto';

interface FilaRadioProps {
  titulo: string;
  /** The title is cut after this many lines. */
  lineas?: number;
  detalle?: string | null;
  /** Above the texts, for a card that stands beside another. */
  icon?: NombreIcono;
  /** Spoken in place of the texts; the detail is the hint then. */
  label?: string;
  /** Left out where the tap takes the row and none stays chosen. */
  elegida?: boolean;
  /** A line of a menu: no frame, and a check mark behind the chosen one. */
  menu?: boolean;
  disabled?: boolean;
  /** A spinner stands in place of the circle. */
  loading?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

const Circulo = ({ elegido }: { elegido: boolean }) => (
  <View style={[styles.circulo, elegido && styles.lleno]}>
    {elegido ? <Icono name="check" size={14} color={tone.white} /> : null}
  </View>
);

/** One of several things of which one is chosen: put them into a `radiogroup`. */
export function FilaRadio({
  titulo,
  lineas = 2,
  detalle,
  icon,
  label,
  elegida,
  menu = false,
  disabled = false,
  loading = false,
  onPress,
  style,
}: FilaRadioProps) {
  const off = useApagado(disabled);
  const marca = loading ? (
    <ActivityIndicator size="small" color={accent} />
  ) : (
    <Circulo elegido={elegida ?? false} />
  );
  return (
    <Pressable
      accessibilityRole={elegida === undefined ? 'button' : 'radio'}
      accessibilityLabel={label}
      accessibilityHint={label ? (detalle ?? undefined) : undefined}
      aria-checked={elegida}
      disabled={off || loading}
      onPress={onPress}
      style={({ pressed }) => [
        styles.fila,
        menu ? styles.linea : styles.marco,
        icon && styles.tarjeta,
        elegida && !menu && styles.elegida,
        pressed && styles.pulsada,
        off && !loading && styles.off,
        style,
      ]}
    >
      {elegida === undefined || menu || icon ? null : marca}
      <View style={styles.textos}>
        {icon ? <Icono name={icon} size={24} color={elegida ? accent : tone.muted} /> : null}
        <Text strong numberOfLines={lineas}>
          {titulo}
        </Text>
        {detalle ? (
          <Text variant="caption" tone="muted" figures>
            {detalle}
          </Text>
        ) : null}
      </View>
      {icon ? <View style={styles.esquina}>{marca}</View> : null}
      {menu && elegida ? <Icono name="check" color={accent} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  marco: {
    minHeight: 56,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  // Whatever the card beside it needs, the icons of both stand at one height.
  tarjeta: { alignItems: 'flex-start' },
  linea: { minHeight: 52, paddingHorizontal: space.xl },
  elegida: { borderColor: accent, backgroundColor: tone.navySoft },
  pulsada: { backgroundColor: slate[100] },
  off: { opacity: 0.5 },
  textos: { flex: 1 },
  esquina: { position: 'absolute', top: space.m, right: space.m },
  circulo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 2,
    borderRadius: 11,
    borderColor: slate[300],
  },
  lleno: { borderColor: accent, backgroundColor: accent },
});
