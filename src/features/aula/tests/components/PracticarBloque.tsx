/*
 * Lists practice entries as cards, grouped by course, under an optional title. The entries are
 * first split into groups, then each one becomes a card whose texts and destination are worked out
 * by the practice rules. Pressing a card hands its destination to onAbrir, so the navigation
 * itself is left to the screen that uses the block.
 */
import type { Href } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';

import { AZUL_AULA, type EntradaPracticar } from '@/features/aula/base';
import { Text } from '@/shared/ui/basics/Text';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { fontSize, radius, slate, space } from '@/shared/ui/theme/tokens';

import { type CursoPracticar, destinoPracticar, porCurso, tarjetaPracticar } from '../rules/practicar';

interface PracticarBloqueProps {
  entradas: EntradaPracticar[];
  cursos: CursoPracticar[];
  sinTitulo?: boolean;
  /** Of a card, where the screen has a grid of its own; else two share a row. */
  ancho?: number;
  onAbrir: (destino: Href) => void;
}

/** What the platform proposes to practise, course by course. */
export function PracticarBloque({
  entradas,
  cursos,
  sinTitulo = false,
  ancho,
  onAbrir,
}: PracticarBloqueProps) {
  // With no entries the whole block goes, title and caption included, so a caller need not check
  // for an empty list.
  if (entradas.length === 0) return null;
  // A group can come without a course, so curso is read as optional from here on. Course names
  // appear only when there are two or more groups; with a single one the name would tell nothing
  // apart.
  const grupos = porCurso(entradas, cursos);
  return (
    <View style={styles.block}>
      <View>
        {sinTitulo ? null : (
          <Text variant="title" accessibilityRole="header">
            Practicar
          </Text>
        )}
        <Text variant="caption" tone="muted">
          Para entrenar: no cuenta en el progreso de tus cursos
        </Text>
      </View>
      {grupos.map(({ id, curso, entradas: suyas }) => (
        <View key={id} style={styles.group}>
          {curso && grupos.length > 1 ? (
            <Text strong numberOfLines={1}>
              {curso.nombre}
            </Text>
          ) : null}
          <View style={[styles.cards, ancho !== undefined && { gap: gutter }]}>
            {suyas.map((entrada) => (
              <Tarjeta
                key={entrada.clave}
                entrada={entrada}
                destino={destinoPracticar(entrada, curso?.aula_categoria_id)}
                ancho={ancho}
                onAbrir={onAbrir}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

interface TarjetaProps {
  entrada: EntradaPracticar;
  /**
   * Null when the entry leads nowhere that can be opened: the card still shows its figures, but it
   * is disabled and its action line turns grey.
   */
  destino: Href | null;
  ancho?: number;
  onAbrir: (destino: Href) => void;
}

/**
 * The width comes from one of two places: a given ancho is used as it is, to fit the grid of the
 * screen, and without it the card takes the flexible half style.
 */
function Tarjeta({ entrada, destino, ancho, onAbrir }: TarjetaProps) {
  const { titulo, cifra, accion, etiqueta } = tarjetaPracticar(entrada);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={etiqueta}
      disabled={!destino}
      onPress={() => destino && onAbrir(destino)}
      style={({ pressed }) => [
        styles.card,
        ancho === undefined ? styles.half : { width: ancho },
        pressed && styles.pressed,
      ]}
    >
      <Text variant="caption" tone="muted" strong numberOfLines={2}>
        {titulo}
      </Text>
      <Text figures numberOfLines={2} maxFontSizeMultiplier={1} style={styles.figure}>
        {cifra}
      </Text>
      <Text variant="caption" strong style={{ color: destino ? AZUL_AULA : slate[500] }}>
        {`${accion} ›`}
      </Text>
    </Pressable>
  );
}

/**
 * Two cards with a basis of 46% take 92% of the row and leave 8% for the gap; a third would need
 * 138%, so it wraps. Because the cards may grow, two fill their row, and one left alone on the
 * last row stretches over all of it.
 */
const styles = StyleSheet.create({
  block: { gap: space.m },
  group: { gap: space.s },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  half: { flexGrow: 1, flexBasis: '46%' },
  card: {
    justifyContent: 'space-between',
    gap: space.xs,
    minHeight: 104,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
  pressed: { backgroundColor: slate[200] },
  figure: { fontSize: fontSize.title, lineHeight: 28, fontWeight: '700' },
});
