/*
 * Draws a button for each action it is given, in the order given. Which actions apply is settled
 * by the caller, and a press is only reported: no confirmation or request starts here.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { Accion } from '../../rules/acciones';
import { Seccion } from '../Seccion';

/**
 * Looked up by action without a fallback, so a new `Accion` needs its entry here. `as const` keeps
 * the icon names as literals, not plain strings.
 */
const BOTONES = {
  reset: { texto: 'Resetear Firma', icon: 'refresh-cw', color: tone.muted, fondo: slate[100] },
  anular: { texto: 'Anular', icon: 'slash', color: tone.warning, fondo: tone.warningSoft },
  delete: { texto: 'Eliminar', icon: 'trash-2', color: signal.bad, fondo: '#fef2f2' },
} as const;

interface AccionesReciboProps {
  /**
   * Each action may appear once, since it serves as the React key.
   */
  acciones: Accion[];
  /** The one whose request is running. */
  enCurso: Accion | null;
  onPress: (accion: Accion) => void;
}

export function AccionesRecibo({ acciones, enCurso, onPress }: AccionesReciboProps) {
  // Without this an empty list would leave a card with nothing but its title.
  if (acciones.length === 0) return null;
  // While one action runs all the buttons are disabled, so two can't overlap, but only the running
  // one shows as loading.
  return (
    <Seccion title="Acciones">
      <View style={styles.botones}>
        {acciones.map((accion) => (
          <Button
            key={accion}
            fullWidth
            variant="ghost"
            icon={BOTONES[accion].icon}
            accent={BOTONES[accion].color}
            style={{ backgroundColor: BOTONES[accion].fondo }}
            disabled={enCurso !== null}
            loading={enCurso === accion}
            onPress={() => onPress(accion)}
          >
            {BOTONES[accion].texto}
          </Button>
        ))}
      </View>
    </Seccion>
  );
}

const styles = StyleSheet.create({ botones: { gap: space.s, marginTop: space.s } });
