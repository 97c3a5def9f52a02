import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { accent, signal, slate, space, tone } from '@/shared/ui/theme/tokens';

const TIPOS = [
  { tipoClase: null, label: 'Clase práctica' },
  { tipoClase: 'Examen Circulación', label: 'Examen de circulación' },
  { tipoClase: 'Examen Pista', label: 'Examen de pista' },
];

interface SelectorTipoProps {
  /** Null for a practical class. */
  valor: string | null;
  onChange: (tipoClase: string | null) => void;
}

export function SelectorTipo({ valor, onChange }: SelectorTipoProps) {
  const [abierto, setAbierto] = useState(false);
  const actual = TIPOS.find(({ tipoClase }) => tipoClase === valor)!.label;
  return (
    <>
      <Fila
        label={`Tipo: ${actual}`}
        hint="Pulsa para elegir práctica o examen"
        disabled={useApagado()}
        style={[styles.caja, valor !== null && styles.examen]}
        onPress={() => setAbierto(true)}
      >
        <Text strong tone={valor === null ? 'ink' : 'warning'} style={styles.texto}>
          {actual}
        </Text>
      </Fila>
      <Ventana visible={abierto} onClose={() => setAbierto(false)} label="Tipo">
        <View accessibilityRole="radiogroup" style={styles.menu}>
          {TIPOS.map(({ tipoClase, label }) => (
            <Pressable
              key={label}
              accessibilityRole="radio"
              aria-checked={tipoClase === valor}
              onPress={() => {
                onChange(tipoClase);
                setAbierto(false);
              }}
              style={({ pressed }) => [styles.opcion, pressed && styles.pulsada]}
            >
              <Text variant="headline" style={styles.texto}>
                {label}
              </Text>
              {tipoClase === valor ? <Icono name="check" color={accent} /> : null}
            </Pressable>
          ))}
        </View>
      </Ventana>
    </>
  );
}

const styles = StyleSheet.create({
  caja: { minHeight: 48, gap: 0, paddingVertical: 0 },
  examen: { borderColor: signal.fair, backgroundColor: tone.warningSoft },
  texto: { flex: 1 },
  menu: { paddingVertical: space.m },
  opcion: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: space.xl },
  pulsada: { backgroundColor: slate[100] },
});
