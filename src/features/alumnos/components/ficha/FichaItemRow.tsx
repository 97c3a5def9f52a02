/*
 * Draws one skill as a row: the level button, the pencil, and below them either the note's editor
 * or a short look at the note. It keeps no state. The level, the note and the draft come in as
 * props, and each tap is reported upwards, so what is seen changes when the parent passes new
 * values.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import type { MostrarNota } from '../../hooks/useNotaALaVista';
import { siguienteNivel } from '../../rules/evaluacion';
import { ChevronScale } from './ChevronScale';
import { EditorNota } from './EditorNota';

interface FichaItemRowProps {
  displayName: string;
  /**
   * At 0 the pencil is not offered: a note can be started only once the skill has a level.
   */
  valor: number;
  comentario: string | null;
  puedeEscribir: boolean;
  /** The text in the note's editor; undefined while that is closed. */
  borrador: string | undefined;
  /**
   * With a text it opens the editor or replaces the draft; without one it closes the editor. The
   * pencil passes the present draft first, so tapping it while the editor is open does not throw
   * away what was typed.
   */
  onBorrador: (texto?: string) => void;
  onMostrarNota: MostrarNota;
  /**
   * Receives the level to go to, not the one on show.
   */
  onSelect: (valor: number) => void;
  onGuardarComentario: (texto: string) => void;
}

/** One skill: a tap raises its level, the pencil opens its private note. */
export function FichaItemRow({
  displayName,
  valor,
  comentario,
  puedeEscribir,
  borrador,
  onBorrador,
  onMostrarNota,
  onSelect,
  onGuardarComentario,
}: FichaItemRowProps) {
  // The text arrives trimmed. The editor closes at once, without waiting for the answer; if saving
  // fails, the note comes back through borrador.
  function guardar(texto: string) {
    onBorrador();
    // Nothing is sent for an unchanged note. With no note yet, a text of only spaces is trimmed to
    // '' and equals the fallback, so no request goes out.
    if (texto !== (comentario ?? '')) onGuardarComentario(texto);
  }

  // The editor depends on undefined and not on an empty text, so deleting the last letter does not
  // close it.
  return (
    <View role="group" aria-label={displayName} style={styles.item}>
      <View style={styles.fila}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Valoración ${valor} de 5. Toca para subir.`}
          accessibilityHint={displayName}
          disabled={!puedeEscribir}
          onPress={() => onSelect(siguienteNivel(valor))}
          style={({ pressed }) => [
            styles.nivel,
            !puedeEscribir && styles.sinLapiz,
            pressed && styles.pulsado,
          ]}
        >
          <Text style={styles.nombre}>{displayName}</Text>
          <ChevronScale valor={valor} />
        </Pressable>
        {/* The pencil's place is kept from the start: it would come up under the second of two quick taps. */}
        {puedeEscribir ? (
          <View style={styles.lapiz}>
            {valor > 0 ? (
              <BotonIcono
                icon="edit-2"
                label={comentario ? 'Editar nota privada' : 'Añadir nota privada'}
                color={comentario ? tone.navy : slate[400]}
                hitSlop={0}
                onPress={() => onBorrador(borrador ?? comentario ?? '')}
              />
            ) : null}
          </View>
        ) : null}
      </View>
      {borrador !== undefined ? (
        <EditorNota
          texto={borrador}
          style={styles.nota}
          onTexto={onBorrador}
          onMostrar={onMostrarNota}
          onCancelar={() => onBorrador()}
          onGuardar={() => guardar(borrador.trim())}
        />
      ) : comentario ? (
        <Text variant="caption" tone="muted" numberOfLines={2} style={[styles.nota, styles.cursiva]}>
          {comentario}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  fila: { flexDirection: 'row', alignItems: 'center' },
  nivel: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 52,
    paddingVertical: space.s,
    paddingLeft: space.l,
    paddingRight: space.xs,
  },
  sinLapiz: { paddingRight: space.l },
  pulsado: { opacity: 0.6 },
  nombre: { flex: 1 },
  lapiz: { width: touchTarget + space.xs },
  nota: { marginHorizontal: space.l, marginBottom: space.m },
  cursiva: { marginTop: -space.xs, fontStyle: 'italic' },
});
