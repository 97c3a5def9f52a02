/*
 * Draws one pressable row per step of a draft, in the order the draft gives, with an icon and a
 * word for how the step went. It keeps no state: a press hands the position to the caller, and
 * rows are disabled while the draft is being saved.
 */
import { StyleSheet } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, space, touchTarget } from '@/shared/ui/theme/tokens';

import { PASO_LABELS } from '../../rules/pasos';
import type { BorradorTramite } from '../../types';

const ESTADOS = {
  hecho: { icono: 'check-circle', color: signal.good, palabra: 'Hecho' },
  saltado: { icono: 'skip-forward', color: slate[400], palabra: 'Saltado' },
  fallido: { icono: 'alert-triangle', color: signal.fair, palabra: 'Fallido' },
  pendiente: { icono: 'circle', color: slate[300], palabra: 'Pendiente' },
} as const;

interface ListaPasosProps {
  borrador: BorradorTramite;
  /**
   * Takes the zero-based index in `orden`, not the step's name: pressing the second row gives 1.
   */
  onIrAPaso: (posicion: number) => void;
}

export const ListaPasos = ({ borrador: { orden, estados, guardado }, onIrAPaso }: ListaPasosProps) => (
  <Card variant="outlined" padding="none">
    {orden.map((paso, i) => {
      // Every step in `orden` needs an entry in `estados` whose value is a key of `ESTADOS`, since
      // destructuring undefined would throw.
      const { icono, color, palabra } = ESTADOS[estados[paso]];
      return (
        <Fila
          key={paso}
          label={`${PASO_LABELS[paso]}: ${palabra}`}
          disabled={guardado.estado === 'guardando'}
          style={[styles.fila, i > 0 && styles.siguiente]}
          onPress={() => onIrAPaso(i)}
        >
          <Icono name={icono} size={18} color={color} />
          <Text style={styles.paso}>{PASO_LABELS[paso]}</Text>
          <Text variant="caption" strong style={{ color }}>
            {palabra}
          </Text>
        </Fila>
      );
    })}
  </Card>
);

const styles = StyleSheet.create({
  fila: { gap: space.s, minHeight: touchTarget, borderWidth: 0, borderRadius: 0 },
  siguiente: { borderTopWidth: StyleSheet.hairlineWidth },
  paso: { flex: 1 },
});
