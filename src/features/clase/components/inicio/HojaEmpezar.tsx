/*
 * Asks for the departure km and for the wish to record the route, then starts the class with both.
 * The entered values live in `useSalida`, the write in `useEmpezarClase`; this sheet joins them in
 * `empezar`. While the write is pending, the field, the shortcut to the last reading, the tick box
 * and both buttons are held still, so what is shown stays what was sent.
 */
import { Pressable, StyleSheet } from 'react-native';

import { soportaBackground } from '@/features/recorrido';
import { OdometroInput } from '@/features/vehiculos';
import { numeroEs } from '@/shared/format/numero';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Button } from '@/shared/ui/basics/Button';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import { tone, touchTarget } from '@/shared/ui/theme/tokens';

import { useEmpezarClase } from '../../hooks/useEmpezarClase';
import { useSalida } from '../../hooks/useSalida';
import { leerKmSalida } from '../../rules/km';

interface HojaEmpezarProps {
  claseId: number;
  visible: boolean;
  onClose: () => void;
  /**
   * Called only once the write has succeeded. The sheet does not call `onClose` itself at that
   * point, so hiding it is up to the parent.
   */
  onEmpezada: () => void;
}

/** The departure km and the wish for a recorded route. What was entered is still there when it opens again. */
export function HojaEmpezar({ claseId, visible, onClose, onEmpezada }: HojaEmpezarProps) {
  // `km` is the text of the field, not a number: the last reading is turned into a string before
  // it goes in, and the text is parsed only on starting. The box shows a tick only if `quiereGps`
  // holds and `sinPermiso` does not, so a wish without permission appears unticked, with the help
  // text that asks for a tap.
  const { km, setKm, ultimaLectura, quiereGps, sinPermiso, alternarGps } = useSalida(claseId, visible);
  const { mutateAsync, isPending } = useEmpezarClase(claseId);

  // `leerKmSalida` gives either an `error` or a `km`, and an error ends here as a warning without
  // any write. The empty second handler of `then` keeps a failed write from surfacing as an
  // unhandled rejection; `onEmpezada` is not called then, so the parent gets no signal to move on.
  function empezar() {
    const leido = leerKmSalida(km);
    if ('error' in leido) showToast(leido.error, 'warning', 'Km de salida');
    else mutateAsync({ km: leido.km, quiereGps }).then(onEmpezada, () => {});
  }

  return (
    <Hoja
      visible={visible}
      title="Empezar clase"
      loading={isPending}
      onClose={onClose}
      footer={
        <FilaBotones>
          <Button variant="outline" size="lg" disabled={isPending} onPress={onClose}>
            Cerrar
          </Button>
          <Button size="lg" accent={tone.success} loading={isPending} onPress={empezar}>
            Empezar
          </Button>
        </FilaBotones>
      }
    >
      <Etiqueta label="Km de salida *">
        <OdometroInput value={km} onChange={setKm} disabled={isPending} />
        {ultimaLectura !== null && (
          <Pressable
            accessibilityRole="button"
            accessibilityHint="Copia la última lectura al campo de km de salida"
            disabled={isPending}
            onPress={() => setKm(String(ultimaLectura))}
            style={styles.lectura}
          >
            <Text variant="caption" tone="muted">
              Última lectura registrada:{' '}
              <Text variant="caption" tone="accent" strong>
                {numeroEs(ultimaLectura)} km
              </Text>{' '}
              — tocar para usarla
            </Text>
          </Pressable>
        )}
      </Etiqueta>
      <FilaCasilla
        label="Grabar recorrido GPS"
        help={
          sinPermiso
            ? 'Toca para activar la ubicación'
            : soportaBackground()
              ? 'Solo durante la clase · sigue con la pantalla bloqueada'
              : 'Solo durante la clase · se pausa con la pantalla bloqueada'
        }
        checked={quiereGps && !sinPermiso}
        disabled={isPending}
        onToggle={() => void alternarGps()}
      />
    </Hoja>
  );
}

/**
 * The caption is lower than a finger needs, so the height comes from `touchTarget`.
 */
const styles = StyleSheet.create({
  lectura: { justifyContent: 'center', minHeight: touchTarget },
});
