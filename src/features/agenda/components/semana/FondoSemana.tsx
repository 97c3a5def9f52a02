import { type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';

import { sameYMD } from '@/shared/format/calendario';
import { formatHH00 } from '@/shared/format/horas';
import { slate } from '@/shared/ui/theme/tokens';

import { huecoTocado, type RangoVisible } from '../../rules/bloques';
import { ANCHO_HORAS } from './medidas';

interface FondoSemanaProps {
  dias: Date[];
  hoy: Date;
  rango: RangoVisible;
  onSelectHueco: (dia: Date, minuto: number) => void;
}

/** In a browser a press is a click, which names the same thing differently. */
const alturaDe = ({ nativeEvent }: GestureResponderEvent) =>
  nativeEvent.locationY ?? (nativeEvent as unknown as MouseEvent).offsetY;

/** What lies behind the blocks: the days' columns, which take a tap on a free place, and the hours. */
export function FondoSemana({ dias, hoy, rango, onSelectHueco }: FondoSemanaProps) {
  const { primero, ultimo } = rango;
  const horas = Array.from({ length: (ultimo - primero) / 60 + 1 }, (_hora, i) => primero / 60 + i);
  return (
    <>
      <View style={styles.days}>
        {dias.map((dia) => (
          <Pressable
            key={dia.getDay()}
            accessible={false}
            tabIndex={-1}
            onPress={(event) => onSelectHueco(dia, huecoTocado(rango, alturaDe(event)))}
            style={[styles.day, sameYMD(dia, hoy) && styles.today]}
          />
        ))}
      </View>
      {horas.map((hora) => (
        <View key={hora} style={[styles.hour, { top: hora * 60 - primero - 6 }]}>
          <Text allowFontScaling={false} style={styles.label}>
            {formatHH00(hora)}
          </Text>
          <View style={styles.line} />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  days: { ...StyleSheet.absoluteFill, left: ANCHO_HORAS, flexDirection: 'row' },
  day: { flex: 1, borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: slate[200] },
  today: { backgroundColor: '#f3f7fc' },
  hour: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  label: {
    width: ANCHO_HORAS,
    fontSize: 10,
    lineHeight: 12,
    textAlign: 'center',
    color: slate[500],
    fontVariant: ['tabular-nums'],
  },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: slate[200] },
});
