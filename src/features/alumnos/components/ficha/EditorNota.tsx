/*
 * Draws the text field for a private note, with a cancel and a save button under it. The text
 * itself belongs to the caller: what is typed leaves through onTexto and comes back as texto. The
 * one thing remembered here is the text at mount, which tells whether there is something unsaved.
 */
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { Button } from '@/shared/ui/basics/Button';
import { Caja } from '@/shared/ui/forms/Caja';
import { space } from '@/shared/ui/theme/tokens';

import type { MostrarNota } from '../../hooks/useNotaALaVista';

interface EditorNotaProps {
  texto: string;
  style?: StyleProp<ViewStyle>;
  onTexto: (texto: string) => void;
  onMostrar: MostrarNota;
  onCancelar: () => void;
  onGuardar: () => void;
}

/** The field for a skill's private note. It grows with its text, so it asks to be shown again as that changes. */
export function EditorNota({ texto, style, onTexto, onMostrar, onCancelar, onGuardar }: EditorNotaProps) {
  const marco = useRef<View>(null);
  // No setter is taken, so this stays the text of the first render. Typing a word and deleting it
  // again therefore counts as no change.
  const [inicial] = useState(texto);
  useSinGuardar(texto !== inicial);
  return (
    <View ref={marco} collapsable={false} style={[styles.editor, style]}>
      <Caja
        multiline
        autoFocus
        accessibilityLabel="Nota privada"
        placeholder="Nota privada (solo la ven los profesores)"
        value={texto}
        onFocus={() => onMostrar(marco)}
        onChangeText={(escrito) => {
          // The text is handed on first; onMostrar measures in a later animation frame.
          onTexto(escrito);
          onMostrar(marco);
        }}
      />
      <View style={styles.botones}>
        <Button variant="ghost" onPress={onCancelar}>
          Cancelar
        </Button>
        <Button onPress={onGuardar}>Guardar</Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { gap: space.s },
  botones: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.s },
});
