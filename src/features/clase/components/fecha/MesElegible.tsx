/*
 * Shows one month at a time with an arrow on each side, and hands a tapped day to the parent. The
 * month in view is state of its own while the chosen day is the parent's, so paging never changes
 * the choice.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MESES } from '@/shared/format/calendario';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { RejillaMes } from '@/shared/ui/date/RejillaMes';
import { space } from '@/shared/ui/theme/tokens';

interface MesElegibleProps {
  dia: Date;
  hoy: Date;
  onChange: (dia: Date) => void;
}

/** A calendar in which any day may be chosen. It opens on the month of the chosen one. */
export function MesElegible({ dia, hoy, onChange }: MesElegibleProps) {
  // Takes dia only as its start: a later change of dia marks another day but does not turn the
  // page.
  const [mes, setMes] = useState(dia);
  // Goes to day 1, because keeping the day could skip a month: January 31 plus one month would
  // land in March. Date carries the year over, so December plus 1 gives January of the next year.
  const pasar = (meses: number) => setMes(new Date(mes.getFullYear(), mes.getMonth() + meses, 1));
  return (
    <View style={styles.calendario}>
      <View style={styles.cabecera}>
        <BotonIcono
          icon="chevron-left"
          label="Mes anterior"
          accessibilityHint="Muestra el mes anterior del calendario"
          onPress={() => pasar(-1)}
        />
        <Text variant="headline" accessibilityLiveRegion="polite">
          {MESES[mes.getMonth()]} {mes.getFullYear()}
        </Text>
        <BotonIcono
          icon="chevron-right"
          label="Mes siguiente"
          accessibilityHint="Muestra el mes siguiente del calendario"
          onPress={() => pasar(1)}
        />
      </View>
      <RejillaMes month={mes} selected={dia} today={hoy} onSelect={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  calendario: { marginHorizontal: -space.l },
  cabecera: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.m,
  },
});
