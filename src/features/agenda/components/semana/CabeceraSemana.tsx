import { Pressable, StyleSheet, View } from 'react-native';

import { DIAS_ABREVIADOS, sameYMD } from '@/shared/format/calendario';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { ANCHO_HORAS } from './medidas';

interface CabeceraSemanaProps {
  dias: Date[];
  hoy: Date;
  onSelectDia: (dia: Date) => void;
}

/** The days above their columns; each opens its list. */
export const CabeceraSemana = ({ dias, hoy, onSelectDia }: CabeceraSemanaProps) => (
  <View style={styles.row}>
    {dias.map((dia) => {
      const esHoy = sameYMD(dia, hoy);
      return (
        <Pressable
          key={dia.getDay()}
          accessibilityRole="button"
          accessibilityLabel={`Ver el ${DIAS_ABREVIADOS[dia.getDay()]} ${dia.getDate()} en la lista diaria`}
          onPress={() => onSelectDia(dia)}
          style={({ pressed }) => [styles.day, pressed && styles.pressed, esHoy && styles.today]}
        >
          <Text
            variant="caption"
            tone={esHoy ? 'white' : 'muted'}
            maxFontSizeMultiplier={1.2}
            style={styles.name}
          >
            {DIAS_ABREVIADOS[dia.getDay()]}
          </Text>
          <Text strong figures tone={esHoy ? 'white' : 'ink'} maxFontSizeMultiplier={1.2}>
            {dia.getDate()}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingLeft: ANCHO_HORAS,
    paddingVertical: space.xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
  },
  day: { flex: 1, alignItems: 'center', paddingVertical: 2, borderRadius: radius.s },
  pressed: { backgroundColor: slate[100] },
  today: { backgroundColor: tone.navy },
  name: { fontSize: 11, textTransform: 'uppercase' },
});
