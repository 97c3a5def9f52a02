/*
 * Asks for the reason behind cancelling a contract and hands it to the caller, which does the
 * cancelling and reports back through `busy` and `error`. A non-null `contrato` opens the window.
 * The typed reason and the switch are state of the inner component, below the wrapper that marks
 * each opening, while everything else comes down as props. Confirming passes both answers up once
 * the shared rule accepts the text. Nothing here closes the window: the caller does so by setting
 * `contrato` back to null.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Campo } from '@/shared/ui/forms/Campo';
import { FilaInterruptor } from '@/shared/ui/forms/FilaInterruptor';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { Accent } from '@/shared/ui/theme/Accent';
import { signal, space, tone } from '@/shared/ui/theme/tokens';

import { BOLSA_COLOR } from '../../colores';
import { MOTIVO_MAX, motivoValido } from '../../rules/contratos';
import type { Cancelacion, ContratoBolsa } from '../../services/contratos';
import { disposicion } from '../disposicion';
import { Pregunta } from '../Pregunta';

/**
 * One text for three places: the window's label, the heading, and the button that confirms.
 */
const TITULO = 'Cancelar contrato';
/**
 * Shown in red while the switch is off, which is how the form starts, so the costlier outcome is
 * the one read first.
 */
const AVISO_SIN_CAUSA = 'Cancelar sin causa cuenta como incumplido y baja tu techo';
const AVISO_CON_CAUSA = 'Con causa justificada no afecta a tu techo. La oficina puede revisarla.';

interface CancelarContratoModalProps {
  /** The window is open while there is one. */
  contrato: ContratoBolsa | null;
  /**
   * True while the request runs. It disables "Volver", puts the confirm button in its loading
   * state and is handed to `Quieto` around both fields.
   */
  busy: boolean;
  /**
   * Shown above the buttons as an alert. Null leaves no gap there.
   */
  error: string | null;
  onCancel: () => void;
  /**
   * Gets the reason exactly as typed, with no trimming here. "Me mudo" with the switch on arrives
   * as `{ motivo: 'Me mudo', con_causa: true }`.
   */
  onConfirm: (cancelacion: Cancelacion) => void;
}

/** Asks why a contract is cancelled, starting afresh each time. */
export const CancelarContratoModal = (props: CancelarContratoModalProps) => (
  <CadaApertura visible={props.contrato !== null}>
    <Ventana visible={props.contrato !== null} onClose={props.onCancel} backdropCloses={false} label={TITULO}>
      <Accent value={BOLSA_COLOR}>
        <Motivo {...props} />
      </Accent>
    </Ventana>
  </CadaApertura>
);

/**
 * Must stay a component of its own, below `CadaApertura`: with its state moved up into the modal,
 * a reason typed for one contract would still be there for the next.
 */
function Motivo({ contrato, busy, error, onCancel, onConfirm }: CancelarContratoModalProps) {
  // Limited twice: the field stops at `MOTIVO_MAX` characters, and `motivoValido` keeps the
  // confirm button disabled until the text passes.
  const [motivo, setMotivo] = useState('');
  // Picks the warning in the footer as well as the value sent, so what the user reads matches what
  // is confirmed.
  const [conCausa, setConCausa] = useState(false);
  // `contrato` is already null when the window is told to close, so the name is read from here and
  // not from the prop. It may still be empty, hence the `?.` where it is shown.
  const mostrado = useLastPresent(contrato);
  return (
    <Pregunta
      icon="x-octagon"
      color={signal.bad}
      title={TITULO}
      footer={
        <>
          {/* The keyboard is up from the start: what cancelling costs must not hide behind it. */}
          {conCausa ? (
            <LineaAviso tone="muted">{AVISO_CON_CAUSA}</LineaAviso>
          ) : (
            <LineaAviso tone="danger" icon="alert-triangle">
              <Text variant="caption" tone="danger" strong>
                {AVISO_SIN_CAUSA}
              </Text>
            </LineaAviso>
          )}
          {error ? (
            <Text variant="caption" tone="danger" strong role="alert">
              {error}
            </Text>
          ) : null}
          <View style={disposicion.fila}>
            <Button
              variant="outline"
              size="lg"
              accent={tone.muted}
              disabled={busy}
              onPress={onCancel}
              style={styles.volver}
            >
              Volver
            </Button>
            <Button
              variant="destructive"
              size="lg"
              aria-label="Confirmar la cancelación del contrato"
              disabled={!motivoValido(motivo)}
              loading={busy}
              onPress={() => onConfirm({ motivo, con_causa: conCausa })}
              style={styles.confirmar}
            >
              {TITULO}
            </Button>
          </View>
        </>
      }
    >
      <Text tone="muted">
        Con <Text strong>{mostrado?.alumno.nombre_completo}</Text>. El alumno vuelve a la lista con su puesto.
      </Text>
      <Quieto value={busy}>
        <Campo
          autoFocus
          multiline
          label="Motivo"
          accessibilityLabel="Motivo de la cancelación"
          placeholder="Cuéntanos qué ha pasado"
          maxLength={MOTIVO_MAX}
          value={motivo}
          onChangeText={setMotivo}
        />
        <FilaInterruptor
          label="Con causa justificada"
          help="Enfermedad, cambio de ciudad, decisión del alumno…"
          value={conCausa}
          onChange={setConCausa}
        />
      </Quieto>
    </Pregunta>
  );
}

const styles = StyleSheet.create({
  volver: { paddingHorizontal: space.m },
  confirmar: { flex: 1, paddingHorizontal: space.xs },
});
