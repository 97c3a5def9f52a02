import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dateDe, isoDe, MESES } from '@/shared/format/calendario';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { RejillaMes } from '@/shared/ui/date/RejillaMes';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { space } from '@/shared/ui/theme/tokens';

interface SelectorFechaModalProps {
  visible: boolean;
  titulo: string;
  /** A day like 1990-05-12; anything else opens the calendar on the current month. */
  valor?: string;
  /** Gets the chosen day, or an empty text to take the date away. */
  onElegir: (dia: string) => void;
  onCerrar: () => void;
}

const PASOS = [
  { icon: 'chevrons-left', label: 'Año anterior', meses: -12 },
  { icon: 'chevron-left', label: 'Mes anterior', meses: -1 },
  { icon: 'chevron-right', label: 'Mes siguiente', meses: 1 },
  { icon: 'chevrons-right', label: 'Año siguiente', meses: 12 },
] as const;

/** A small calendar that goes back years as fast as months. */
export function SelectorFechaModal({ visible, titulo, valor, onElegir, onCerrar }: SelectorFechaModalProps) {
  const [hoy] = useState(() => new Date());
  const marcado = dateDe(valor ?? '');
  const [mes, setMes] = useState(marcado ?? hoy);

  const pasos = PASOS.map(({ icon, label, meses }) => (
    <BotonIcono
      key={label}
      icon={icon}
      label={label}
      onPress={() => setMes(new Date(mes.getFullYear(), mes.getMonth() + meses, 1))}
    />
  ));
  return (
    <Ventana visible={visible} onClose={onCerrar} label={titulo}>
      <Text variant="headline" accessibilityRole="header" style={styles.titulo}>
        {titulo}
      </Text>
      <View style={styles.mes}>
        {pasos.slice(0, 2)}
        <Text strong maxFontSizeMultiplier={1.2} style={styles.nombre} accessibilityLiveRegion="polite">
          {`${MESES[mes.getMonth()]} ${mes.getFullYear()}`}
        </Text>
        {pasos.slice(2)}
      </View>
      <RejillaMes month={mes} selected={marcado} today={hoy} onSelect={(dia) => onElegir(isoDe(dia))} />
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
  nombre: { flex: 1, textAlign: 'center' },
  pie: { flexDirection: 'row', justifyContent: 'space-between', padding: space.m },
});
