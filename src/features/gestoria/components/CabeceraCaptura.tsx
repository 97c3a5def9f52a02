/*
 * Draws the head of the capture: the step's name and number, a progress bar, and the controls to
 * go back, jump to the summary or close. It holds no state: everything shown is derived from the
 * draft's list of steps and its current position, and each button only calls its handler. It also
 * places the close button in the navigator's header, away from the arrow between steps.
 */
import { Stack } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Barra } from '@/shared/ui/basics/Barra';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { useAccent } from '@/shared/ui/theme/Accent';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import { PASO_LABELS } from '../rules/pasos';
import type { BorradorTramite } from '../types';

interface CabeceraCapturaProps {
  borrador: BorradorTramite;
  onAtras: () => void;
  onResumen: () => void;
  onCerrar: () => void;
}

/** Where the capture stands. The summary counts as its last step. */
export function CabeceraCaptura({
  borrador: { orden, pasoActual },
  onAtras,
  onResumen,
  onCerrar,
}: CabeceraCapturaProps) {
  const accent = useAccent();
  // Undefined once the position is past the last step, which is how the summary is told apart: it
  // gets its own title and no button to itself.
  const paso = orden[pasoActual];
  const max = orden.length + 1;
  // Positions count from 0 and the display from 1. With 8 steps `max` is 9: position 0 reads 1 of
  // 9, position 8 is the summary and reads 9 of 9. The minimum keeps a position further on from
  // reading beyond the end.
  const now = Math.min(pasoActual + 1, max);
  return (
    <View style={styles.cabecera}>
      {/* An arrow there would be taken for the one below it, and leaves the whole capture. */}
      <Stack.Screen
        options={{
          // Replaces the navigator's own back button, and takes the tint that the header gives it.
          headerLeft: ({ tintColor }) => (
            <BotonIcono icon="x" label="Volver" color={tintColor} onPress={onCerrar} />
          ),
        }}
      />
      <View style={styles.fila}>
        <View style={styles.lado}>
          <BotonIcono
            icon="chevron-left"
            label="Paso anterior"
            disabled={pasoActual === 0}
            onPress={onAtras}
          />
        </View>
        <View style={styles.centro}>
          <Text variant="caption" tone="muted" figures style={styles.cuenta}>
            Paso {now} de {max}
          </Text>
          <Text strong style={styles.titulo}>
            {paso ? PASO_LABELS[paso] : 'Resumen y guardado'}
          </Text>
        </View>
        <View style={styles.lado}>
          {paso ? (
            <Button size="sm" variant="ghost" style={styles.resumen} onPress={onResumen}>
              Resumen
            </Button>
          ) : null}
        </View>
      </View>
      <Barra
        thin
        label="Progreso de la captura"
        color={accent}
        percent={(100 * now) / max}
        steps={{ now, max }}
      />
    </View>
  );
}

/**
 * Both sides keep the same minimum width, so the title stays about centred when the summary button
 * is not there.
 */
const styles = StyleSheet.create({
  cabecera: { ...columna, gap: space.s, paddingTop: space.s, paddingHorizontal: gutter },
  fila: { flexDirection: 'row', alignItems: 'center' },
  lado: { minWidth: 60, alignItems: 'flex-start' },
  centro: { flex: 1, alignItems: 'center', paddingHorizontal: space.xs },
  cuenta: { textTransform: 'uppercase', letterSpacing: 0.4 },
  titulo: { textAlign: 'center' },
  resumen: { paddingHorizontal: 0 },
});
