/*
 * Asks for the six digits that open the card's chip and starts the NFC reading once they are
 * complete. The parent owns the text: each change goes up and comes back as the new value, and
 * only the focus is kept here, for the colour of the border. The button and the keyboard's submit
 * key lead to the same start and obey the same check.
 */
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { Button } from '@/shared/ui/Button';
import { accent, radius, slate, space, tone } from '@/shared/ui/tokens';

import { DibujoDni } from './DibujoDni';
import { PanelNfc } from './PanelNfc';

interface EntradaCanProps {
  can: string;
  onChange: (can: string) => void;
  onIniciar: () => void;
  onCancel: () => void;
}

/** Asks for the access number printed on the card, without which its chip says nothing. */
export function EntradaCan({ can, onChange, onIniciar, onCancel }: EntradaCanProps) {
  const [enfocado, setEnfocado] = useState(false);
  // Exactly six digits: 12345 and 12a456 both fail. The numeric keyboard alone does not ensure
  // this, as text can also be pasted. The value stays a text, so a leading zero as in 012345 is
  // kept.
  const completo = /^\d{6}$/.test(can);
  return (
    <PanelNfc
      arriba
      dibujo={<DibujoDni />}
      titulo="Codigo CAN del DNI"
      texto="Introduce el codigo de 6 digitos de la parte inferior derecha del DNI"
      botones={
        <>
          <Button size="lg" fullWidth disabled={!completo} onPress={onIniciar}>
            Iniciar escaneo NFC
          </Button>
          <Button size="lg" fullWidth variant="ghost" onPress={onCancel}>
            Cancelar
          </Button>
        </>
      }
    >
      <TextInput
        value={can}
        onChangeText={onChange}
        onSubmitEditing={() => completo && onIniciar()}
        onFocus={() => setEnfocado(true)}
        onBlur={() => setEnfocado(false)}
        accessibilityLabel="Codigo CAN"
        placeholder="123456"
        placeholderTextColor={slate[300]}
        selectionColor={accent}
        keyboardType="number-pad"
        autoComplete="off"
        maxLength={6}
        autoFocus
        style={[styles.can, enfocado && styles.enfocado]}
      />
    </PanelNfc>
  );
}

/**
 * Used for the spacing and for the extra left padding, which must stay equal: 10 more on the left
 * moves the centre by 5, just what the trailing space takes away.
 */
const ENTRE_CIFRAS = 10;

const styles = StyleSheet.create({
  can: {
    width: 264,
    height: 64,
    borderWidth: 1.5,
    borderColor: slate[400],
    borderRadius: radius.m,
    backgroundColor: tone.white,
    color: tone.ink,
    fontSize: 30,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    letterSpacing: ENTRE_CIFRAS,
    // The last figure carries its space too; without this the number would stand off-centre.
    paddingLeft: space.m + ENTRE_CIFRAS,
    paddingRight: space.m,
    textAlign: 'center',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  enfocado: { borderColor: accent },
});
