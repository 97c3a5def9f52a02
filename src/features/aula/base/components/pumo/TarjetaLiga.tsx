import { Pressable, StyleSheet } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Campo } from '@/shared/ui/forms/Campo';
import { touchTarget } from '@/shared/ui/theme/tokens';

import type { CambioLiga, LigaSemanal, PanelGamificacion } from '../../services/gamificacion';
import { Tarjeta } from '../Tarjeta';
import { Ranking } from './Ranking';

interface TarjetaLigaProps {
  panel: PanelGamificacion;
  liga: LigaSemanal | undefined;
  guardando: boolean;
  /** The last choice could not be saved. */
  fallo: boolean;
  /** The nickname being typed. */
  apodoNuevo: string;
  onApodoNuevo: (texto: string) => void;
  guardarLiga: (cambio: CambioLiga) => void;
}

const FALLO = 'No se pudo guardar. Inténtalo de nuevo.';
const APODO_MINIMO = 3;

export function TarjetaLiga(props: TarjetaLigaProps) {
  return (
    <Tarjeta icon="award" titulo="Liga semanal">
      {props.panel.ligaOptIn ? <Participante {...props} /> : <Invitacion {...props} />}
    </Tarjeta>
  );
}

function Participante({ panel, liga, guardando, fallo, guardarLiga }: TarjetaLigaProps) {
  const { posicionLiga, apodo } = panel;
  return (
    <>
      {posicionLiga !== null && (
        <Text>
          Estás en el puesto <Text strong>{`#${posicionLiga}`}</Text> como <Text strong>{apodo}</Text>
        </Text>
      )}
      {liga && <Ranking top={liga.top} apodo={apodo} />}
      {fallo && (
        <Text variant="caption" tone="danger" accessibilityLiveRegion="polite">
          {FALLO}
        </Text>
      )}
      <Pressable
        accessibilityRole="button"
        disabled={guardando}
        style={[styles.leave, guardando && styles.off]}
        onPress={() => guardarLiga({ liga_opt_in: false })}
      >
        <Text tone="muted" style={styles.underlined}>
          Salir de la liga
        </Text>
      </Pressable>
    </>
  );
}

function Invitacion({ guardando, fallo, apodoNuevo, onApodoNuevo, guardarLiga }: TarjetaLigaProps) {
  const apodo = apodoNuevo.trim();
  return (
    <>
      <Text tone="muted">
        Compite con otros alumnos de forma anónima. Elige un apodo (nunca tu nombre real).
      </Text>
      <Campo
        label="Tu apodo"
        placeholder="Tu apodo"
        value={apodoNuevo}
        onChangeText={onApodoNuevo}
        maxLength={20}
        autoCapitalize="none"
        autoCorrect={false}
        editable={!guardando}
        error={fallo ? FALLO : null}
      />
      <Button
        size="lg"
        fullWidth
        disabled={guardando || apodo.length < APODO_MINIMO}
        onPress={() => guardarLiga({ apodo, liga_opt_in: true })}
      >
        {guardando ? 'Guardando…' : 'Unirme a la liga'}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  leave: { alignSelf: 'center', justifyContent: 'center', minHeight: touchTarget },
  underlined: { textDecorationLine: 'underline' },
  off: { opacity: 0.5 },
});
