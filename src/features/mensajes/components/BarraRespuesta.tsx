/*
 * Draws the reply bar: a growing text field beside a round send button. The parent owns the text
 * and the sending state, so emptying the field after a send is up to the parent. While a send is
 * under way the field is locked and the button shows a spinner.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { Icono } from '@/shared/ui/basics/Icono';
import { Caja } from '@/shared/ui/forms/Caja';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

/**
 * Width and height of the send button, with half of it, 24, as the radius that makes it a circle.
 * The field's minimum height is 2 less, 46.
 */
const ALTO = 48;

interface BarraRespuestaProps {
  nombre: string;
  texto: string;
  enviando: boolean;
  onTexto: (texto: string) => void;
  onEnviar: () => void;
}

/** The field for a reply and its send button. `Pantalla` keeps it above the keyboard. */
export function BarraRespuesta({ nombre, texto, enviando, onTexto, onEnviar }: BarraRespuestaProps) {
  const { bottom } = useSafeAreaInsets();
  // With the keyboard open, the inset at the screen's bottom edge needs no room. Otherwise the
  // larger of inset and `space.s` counts, so a phone with an inset of 0 keeps a margin too.
  const paddingBottom = useTecladoAbierto() ? space.s : Math.max(bottom, space.s) + space.xs;
  // A text of nothing but spaces counts as empty and cannot be sent.
  const apagado = enviando || !texto.trim();
  return (
    <View style={[styles.barra, { paddingBottom }]}>
      <View style={styles.contenido}>
        <View style={styles.caja}>
          <Caja
            quiet
            multiline
            scrollEnabled
            accessibilityLabel={`Responder a ${nombre}`}
            placeholder={`Responder a ${nombre}…`}
            value={texto}
            editable={!enviando}
            onChangeText={onTexto}
            style={styles.campo}
          />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Enviar"
          aria-busy={enviando}
          disabled={apagado}
          onPress={onEnviar}
          style={[styles.enviar, apagado && styles.apagado]}
        >
          {enviando ? (
            <ActivityIndicator size="small" color={tone.white} />
          ) : (
            <Icono name="send" color={tone.white} />
          )}
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  barra: { paddingTop: space.s, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[300] },
  contenido: {
    ...columna,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.s,
    paddingHorizontal: gutter,
  },
  caja: { flex: 1 },
  campo: { minHeight: ALTO - 2, maxHeight: 132 },
  enviar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ALTO,
    height: ALTO,
    borderRadius: ALTO / 2,
    backgroundColor: tone.navy,
  },
  apagado: { backgroundColor: slate[400] },
});
