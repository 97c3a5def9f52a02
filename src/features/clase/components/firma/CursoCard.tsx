/*
 * Heads a course session with its name, its day and its slot, coloured after the course. Any of
 * these details may be missing, and the card still stands without them.
 */
import { StyleSheet, View } from 'react-native';

import { colorSesion, esCursoA, TipoCursoIcono } from '@/features/agenda';
import { unir } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

/** A session's course and time, as far as the route gives them. */
export interface CursoFirmado {
  /**
   * An empty name counts as a missing one, and the general title takes its place.
   */
  cursoNombre?: string;
  cursoTipoId?: number;
  cursoColor?: string;
  fecha?: string;
  franja?: string;
}

export function CursoCard({ curso }: { curso: CursoFirmado }) {
  // When this comes out empty, the caption is left out altogether.
  const cuando = unir(curso.fecha, curso.franja);
  return (
    <Card variant="outlined" style={[styles.card, esCursoA(curso) && styles.lima]}>
      <View style={[styles.barra, { backgroundColor: colorSesion(curso) }]} />
      <TipoCursoIcono sesion={curso} size={22} />
      <View style={styles.textos}>
        <Text variant="headline" accessibilityRole="header">
          {curso.cursoNombre || 'Sesión de curso'}
        </Text>
        {cuando ? (
          <Text variant="caption" tone="muted" figures>
            {cuando}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * The bar is positioned absolutely, so it colours the whole left edge without taking a place or a
 * gap in the row.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  lima: { borderColor: '#d9f99d', backgroundColor: '#f7fee7' },
  barra: { position: 'absolute', top: 0, bottom: 0, left: 0, width: space.xs },
  textos: { flex: 1 },
});
