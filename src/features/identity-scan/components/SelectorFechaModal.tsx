/*
 * Lets the user pick a day in a window, by stepping through months or jumping to a year. The month
 * on view and the marked day are separate: browsing moves only the first, while the second is
 * worked out from the prop on each render. A tap on a day sends it to the parent as text. The
 * window does not close itself after a choice, so the parent has to change visible.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dateDe, isoDe, MESES } from '@/shared/format/calendario';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { BotonAnio } from '@/shared/ui/date/BotonAnio';
import { RejillaAnios } from '@/shared/ui/date/RejillaAnios';
import { RejillaMes } from '@/shared/ui/date/RejillaMes';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { space } from '@/shared/ui/theme/tokens';

interface SelectorFechaModalProps {
  visible: boolean;
  titulo: string;
  /** A day like 1990-05-12; anything else opens the calendar on the current month. */
  valor?: string;
  /** How many years after this one can be chosen by their number. */
  porDelante?: number;
  /** Gets the chosen day, or an empty text to take the date away. */
  onElegir: (dia: string) => void;
  onCerrar: () => void;
}

/**
 * The order matters: the first two go to the left of the month's name and the rest to its right.
 */
const PASOS = [
  { icon: 'chevrons-left', label: 'Año anterior', meses: -12 },
  { icon: 'chevron-left', label: 'Mes anterior', meses: -1 },
  { icon: 'chevron-right', label: 'Mes siguiente', meses: 1 },
  { icon: 'chevrons-right', label: 'Año siguiente', meses: 12 },
] as const;

/** A small calendar that goes back years as fast as months. */
export function SelectorFechaModal({
  visible,
  titulo,
  valor,
  porDelante = 0,
  onElegir,
  onCerrar,
}: SelectorFechaModalProps) {
  // Fixed when the component mounts, so the marked day and the range of years do not shift between
  // renders.
  const [hoy] = useState(() => new Date());
  const marcado = dateDe(valor ?? '');
  const [mes, setMes] = useState(marcado ?? hoy);
  const [eligeAnio, setEligeAnio] = useState(false);

  // Date carries months over into years: from January 2024, one month back gives month -1, which
  // is December 2023. Day 1 is used because a day like the 31st would spill over: 31 March less a
  // month would land in March again.
  const pasos = PASOS.map(({ icon, label, meses }) => (
    <BotonIcono
      key={label}
      icon={icon}
      label={label}
      onPress={() => setMes(new Date(mes.getFullYear(), mes.getMonth() + meses, 1))}
    />
  ));
  // The grid of years spans from 100 years back to porDelante years ahead; in 2025 with 10 that is
  // 1925 to 2035. The arrows are not held to that range.
  return (
    <Ventana visible={visible} onClose={onCerrar} label={titulo}>
      <Text variant="headline" accessibilityRole="header" style={styles.titulo}>
        {titulo}
      </Text>
      <View style={styles.mes}>
        {pasos.slice(0, 2)}
        <BotonAnio
          mes={`${MESES[mes.getMonth()]} ${mes.getFullYear()}`}
          open={eligeAnio}
          onPress={() => setEligeAnio(!eligeAnio)}
          style={styles.nombre}
        />
        {pasos.slice(2)}
      </View>
      {eligeAnio ? (
        <RejillaAnios
          selected={mes.getFullYear()}
          first={hoy.getFullYear() - 100}
          last={hoy.getFullYear() + porDelante}
          onSelect={(anio) => {
            setMes(new Date(anio, mes.getMonth(), 1));
            // Goes back to the days, now in the chosen year and the same month.
            setEligeAnio(false);
          }}
        />
      ) : (
        <RejillaMes month={mes} selected={marcado} today={hoy} onSelect={(dia) => onElegir(isoDe(dia))} />
      )}
      <View style={styles.pie}>
        <Button variant="ghost" onPress={() => onElegir('')}>
          Quitar
        </Button>
        <Button variant="ghost" onPress={onCerrar}>
          Cancelar
        </Button>
      </View>
    </Ventana>
  );
}

const styles = StyleSheet.create({
  titulo: { paddingHorizontal: space.xl, paddingTop: space.xl, paddingBottom: space.s },
  mes: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.xs },
  nombre: { flex: 1, justifyContent: 'center' },
  pie: { flexDirection: 'row', justifyContent: 'space-between', padding: space.m },
});
