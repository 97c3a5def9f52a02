import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { diaFuera, fechaCorta, isoDe, mesLegible } from '@/shared/format/calendario';

import { BotonIcono } from '../basics/BotonIcono';
import { Button } from '../basics/Button';
import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { Ventana } from '../layers/Ventana';
import { radius, slate, space } from '../theme/tokens';
import { RejillaAnios } from './RejillaAnios';
import { RejillaMes } from './RejillaMes';

interface DialogoFechaProps {
  visible: boolean;
  initial: Date;
  today: Date;
  maxHoy: boolean;
  minFecha?: string;
  onCancel: () => void;
  onAccept: (day: string) => void;
}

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
  const isOut = (date: Date) => diaFuera(date, today, maxHoy, minFecha);

  return (
    <Ventana visible={visible} onClose={onCancel} label="Selecciona una fecha">
      <ScrollView style={styles.body} alwaysBounceVertical={false}>
        <View style={styles.head}>
          <Text variant="caption" tone="muted">
            Selecciona una fecha
          </Text>
          <Text variant="display">{fechaCorta(selected)}</Text>
        </View>

        <View style={styles.monthBar}>
          <Pressable
            onPress={() => setChoosingYear(!choosingYear)}
            accessibilityRole="button"
            accessibilityLabel="Elegir año"
            accessibilityState={{ expanded: choosingYear }}
            accessibilityValue={{ text: mesLegible(month) }}
            style={({ pressed }) => [styles.month, pressed && styles.pressed]}
          >
            <Text strong style={styles.monthName}>
              {mesLegible(month)}
            </Text>
            <Icono name={choosingYear ? 'chevron-up' : 'chevron-down'} size={18} />
          </Pressable>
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
            today={today}
            maxHoy={maxHoy}
            onSelect={(year) => {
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
  month: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: space.xs,
    minHeight: 44,
    marginRight: 'auto',
    paddingLeft: space.m,
    paddingRight: space.xs,
    borderRadius: radius.s,
  },
  monthName: { flexShrink: 1 },
  pressed: { backgroundColor: slate[100] },
  foot: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.s, padding: space.m },
});
