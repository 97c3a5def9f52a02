/*
 * Collects a manager's PIN and passes it to the caller, which makes the request and answers
 * through `busy` and `error`. The input is filtered down to digits as it is typed. The button and
 * the keyboard's submit key share one guarded function, so neither can send a PIN that is too
 * short or send it twice while a request runs.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { Accent } from '@/shared/ui/theme/Accent';
import { fontSize, space } from '@/shared/ui/theme/tokens';

import { BOLSA_COLOR } from '../../colores';
import { Pregunta } from '../Pregunta';

const TITULO = 'PIN de responsable';
/**
 * With three digits the button is disabled and the submit key does nothing; the fourth enables
 * both.
 */
const PIN_MIN = 4;
/**
 * Applied after the non-digits are removed, so they don't use up room: pasting "12a4 567890"
 * leaves "12456789".
 */
const PIN_MAX = 8;

interface PinModalProps {
  visible: boolean;
  busy: boolean;
  /**
   * Anything but null marks the box as wrong, besides being shown by the label around it.
   */
  error: string | null;
  onCancel: () => void;
  onConfirm: (pin: string) => void;
}

/** A manager types their PIN for one request. The digits live inside the window, and go with it. */
export const PinModal = (props: PinModalProps) => (
  <CadaApertura visible={props.visible}>
    <Ventana visible={props.visible} onClose={props.onCancel} backdropCloses={false} label={TITULO}>
      <Accent value={BOLSA_COLOR}>
        <Digitos {...props} />
      </Accent>
    </Ventana>
  </CadaApertura>
);

/**
 * An error does not clear the digits here, so they can be corrected while the window stays open.
 */
function Digitos({ visible, busy, error, onCancel, onConfirm }: PinModalProps) {
  // Kept as text, because a number would lose leading zeros: "0042" has to stay four characters
  // long.
  const [pin, setPin] = useState('');
  // `visible` is part of the check so that a submit arriving once the window has been told to
  // close sends nothing.
  const listo = visible && !busy && pin.length >= PIN_MIN;
  // Checks `listo` again because `onSubmitEditing` calls it directly, without passing through the
  // disabled button.
  const confirmar = () => listo && onConfirm(pin);
  return (
    <Pregunta
      icon="lock"
      color={BOLSA_COLOR}
      title={TITULO}
      footer={
        <FilaBotones>
          <Button variant="outline" size="lg" disabled={busy} onPress={onCancel} style={styles.boton}>
            Cancelar
          </Button>
          <Button size="lg" disabled={!listo} loading={busy} onPress={confirmar} style={styles.boton}>
            Confirmar
          </Button>
        </FilaBotones>
      }
    >
      <Text tone="muted">Bajar el precio requiere PIN de responsable.</Text>
      <Quieto value={busy}>
        <Etiqueta error={error}>
          <Caja
            autoFocus
            secureTextEntry
            autoComplete="off"
            keyboardType="number-pad"
            placeholder="••••"
            accessibilityLabel={TITULO}
            wrong={error !== null}
            value={pin}
            onChangeText={(texto) => setPin(texto.replace(/\D/g, '').slice(0, PIN_MAX))}
            onSubmitEditing={confirmar}
            style={styles.pin}
          />
        </Etiqueta>
      </Quieto>
    </Pregunta>
  );
}

const styles = StyleSheet.create({
  pin: { fontSize: fontSize.title, letterSpacing: space.s, textAlign: 'center' },
  boton: { paddingHorizontal: space.s },
});
