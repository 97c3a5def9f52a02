/*
 * Lets a day be picked as a draft and hands it over only when it is accepted. `month`, the page on
 * view, and `selected`, the marked day, move apart: the arrows and the year grid change the first,
 * a tap on a day changes the second, and the heading follows the second. While `choosingYear` is
 * set, the year grid takes the place of the days and the arrows. Closing is left to the parent,
 * through `onCancel` and `onAccept`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { diaFuera, fechaAbreviada, isoDe, mesLegible } from '@/shared/format/calendario';

import { BotonIcono } from '../basics/BotonIcono';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';
import { Ventana } from '../layers/Ventana';
import { space } from '../theme/tokens';
import { BotonAnio } from './BotonAnio';
import { RejillaAnios } from './RejillaAnios';
import { RejillaMes } from './RejillaMes';

interface DialogoFechaProps {
  visible: boolean;
  /**
   * Read only at mount, where it seeds both the marked day and the month on view; a later change
   * does not reach a mounted dialog.
   */
  initial: Date;
  today: Date;
  /**
   * Also ends the year grid at the present year; without it the grid runs five years further, so
   * in 2026 the last is 2031.
   */
  maxHoy: boolean;
  minFecha?: string;
  onCancel: () => void;
  onAccept: (day: string) => void;
}

/**
 * The first of the month that lies `shift` months away. Day 1 matters: 31 March moved back with
 * its day kept would be 31 February, which rolls over into March. A shift of -1 from January gives
 * December of the year before.
 */
const monthOf = (date: Date, shift = 0) => new Date(date.getFullYear(), date.getMonth() + shift, 1);

export function DialogoFecha({
  visible,
  initial,
  today,
  maxHoy,
  minFecha,
  onCancel,
  onAccept,
}: DialogoFechaProps) {
  const [selected, setSelected] = useState(initial);
  const [month, setMonth] = useState(() => monthOf(initial));
  const [choosingYear, setChoosingYear] = useState(false);
  // One rule for both the day grid and the accept button, since `initial` may itself be a day that
  // is out.
  const isOut = (date: Date) => diaFuera(date, today, maxHoy, minFecha);

  return (
    <Ventana visible={visible} onClose={onCancel} label="Selecciona una fecha">
      <ScrollView style={styles.body} alwaysBounceVertical={false}>
        <View style={styles.head}>
          <Text variant="caption" tone="muted">
            Selecciona una fecha
          </Text>
          <Text variant="display">{fechaAbreviada(selected)}</Text>
        </View>

        <View style={styles.monthBar}>
          <BotonAnio
            mes={mesLegible(month)}
            open={choosingYear}
            onPress={() => setChoosingYear(!choosingYear)}
            style={styles.month}
          />
          {choosingYear ? null : (
            <>
              <BotonIcono
                icon="chevron-left"
                label="Mes anterior"
                onPress={() => setMonth(monthOf(month, -1))}
              />
              <BotonIcono
                icon="chevron-right"
                label="Mes siguiente"
                onPress={() => setMonth(monthOf(month, 1))}
              />
            </>
          )}
        </View>

        {choosingYear ? (
          <RejillaAnios
            selected={month.getFullYear()}
            first={today.getFullYear() - 15}
            last={today.getFullYear() + (maxHoy ? 0 : 5)}
            onSelect={(year) => {
              // Keeps the month and changes the year; `selected` stays as it was until a day is
              // tapped.
              setMonth(new Date(year, month.getMonth(), 1));
              setChoosingYear(false);
            }}
          />
        ) : (
          <RejillaMes month={month} selected={selected} today={today} isOut={isOut} onSelect={setSelected} />
        )}
      </ScrollView>

      <View style={styles.foot}>
        <Button variant="ghost" onPress={onCancel}>
          Cancelar
        </Button>
        <Button
          variant="ghost"
          accessibilityLabel="Aceptar la fecha"
          disabled={isOut(selected)}
          onPress={() => onAccept(isoDe(selected))}
        >
          Aceptar
        </Button>
      </View>
    </Ventana>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  head: { paddingHorizontal: space.xl, paddingTop: space.xl, paddingBottom: space.l },
  monthBar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingLeft: space.m,
    paddingRight: space.xs,
  },
  month: { marginRight: 'auto', paddingLeft: space.m, paddingRight: space.xs },
  foot: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.s, padding: space.m },
});
