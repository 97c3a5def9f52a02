/*
 * Shows the current class type in a row and opens a window with the choices when the row is
 * pressed. The value belongs to the parent, which gets each pick through `onChange`; only whether
 * the window is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Text } from '@/shared/ui/basics/Text';
import { FilaRadio } from '@/shared/ui/forms/FilaRadio';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { signal, space, tone } from '@/shared/ui/theme/tokens';

/**
 * Feeds both the row's text and the menu, so a type added here appears in both. The labels double
 * as React keys and must stay distinct.
 */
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
  // `valor` has to be one of the values in `TIPOS`: for any other string `find` gives undefined
  // and reading `.label` throws.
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
            <FilaRadio
              key={label}
              menu
              titulo={label}
              elegida={tipoClase === valor}
              onPress={() => {
                // Picking the type that is already selected is reported as well.
                onChange(tipoClase);
                setAbierto(false);
              }}
            />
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
});
