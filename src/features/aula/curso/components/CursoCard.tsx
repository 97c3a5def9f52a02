/*
 * Draws one course as a card: its progress on top, then the next thing to do, then a row that
 * opens the course. The middle part depends on the counts and on siguiente, and it can be empty.
 * The card does no navigation itself; it reports presses through its two callbacks, and the screen
 * that draws it turns them into routes.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { AZUL_AULA, type CursoPortada, VERDE_AULA } from '@/features/aula/base';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, touchTarget } from '@/shared/ui/theme/tokens';

import { AnilloProgreso } from './AnilloProgreso';
import { BotonSeguir } from './BotonSeguir';

interface CursoCardProps {
  curso: CursoPortada;
  onAbrirCurso: () => void;
  /**
   * Gets the tema_id of siguiente, the topic offered by the card, not the id of the course.
   */
  onAbrirTema: (temaId: number) => void;
}

export function CursoCard({ curso, onAbrirCurso, onAbrirTema }: CursoCardProps) {
  const { nombre, porcentaje, aprendidos, total, siguiente } = curso;
  // The total > 0 test matters for a course without topics: 0 of 0 would otherwise satisfy
  // aprendidos >= total and announce that everything is learned. With 12 of 12 it is true, with 11
  // of 12 false. When it is false and there is no siguiente, neither the message nor BotonSeguir
  // is drawn, and the row that opens the course remains.
  const completo = total > 0 && aprendidos >= total;
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.head}>
        <AnilloProgreso porcentaje={porcentaje} />
        <View style={styles.texts}>
          <Text variant="headline" numberOfLines={2}>
            {nombre}
          </Text>
          <Text tone="muted">{`${aprendidos} de ${total} temas`}</Text>
        </View>
      </View>
      {completo ? (
        <View style={styles.complete}>
          <Icono name="check-circle" color={VERDE_AULA} />
          <Text strong tone="success" style={styles.texts}>
            Has aprendido todos los temas del curso.
          </Text>
        </View>
      ) : (
        siguiente && (
          <BotonSeguir
            leyenda="Sigue por aquí"
            tema={siguiente.nombre}
            icon="play-circle"
            label={`Sigue por aquí: ${siguiente.nombre}`}
            onPress={() => onAbrirTema(siguiente.tema_id)}
          />
        )
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Abrir el curso ${nombre}`}
        onPress={onAbrirCurso}
        style={({ pressed }) => [styles.open, pressed && styles.pressed]}
      >
        <Text strong style={styles.openText}>
          Ver el curso
        </Text>
        <Icono name="chevron-right" color={AZUL_AULA} />
      </Pressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m, paddingBottom: space.s },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1 },
  complete: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  open: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: touchTarget,
    borderRadius: radius.m,
  },
  openText: { color: AZUL_AULA },
  pressed: { backgroundColor: slate[100] },
});
