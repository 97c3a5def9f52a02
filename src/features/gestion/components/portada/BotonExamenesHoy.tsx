/*
 * Sums up today's exams in one pressable line and, once opened, lists them below it. The line
 * comes from `lineaExamenes` and the rows from `elementosHoy`, both fed with the same `items`.
 * Whether the list is open is local state, and the rows are mounted only while it is.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { elementoHablado, elementosHoy, lineaExamenes } from '../../rules/hoy';
import type { ExamenHoy } from '../../services/hoy';
import type { Abre } from './Abre';
import { RenglonHora } from './RenglonHora';

/** One line about today's exams, which unfolds into their list. */
export function BotonExamenesHoy({ items = [], onOpen }: Abre & { items?: ExamenHoy[] }) {
  const [abierto, setAbierto] = useState(false);
  // Decides whether the card exists at all: without a line there is nothing to press.
  const linea = lineaExamenes(items);
  // This return must stay below `useState`, since React needs the same hooks to run on each
  // render.
  if (!linea) return null;

  // The visible line swaps the space after a digit for a non-breaking one, while the spoken label
  // keeps the plain text. In the rows, a leading "Examen · " is dropped from `sub` because the
  // header already says it: "Examen · B" becomes "B". An exam without a `contactoId` gets no
  // `onPress`, as there is no record to open.
  return (
    <Card padding="none">
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={linea}
        accessibilityHint={abierto ? 'Oculta los exámenes' : 'Muestra los exámenes de hoy'}
        aria-expanded={abierto}
        onPress={() => setAbierto(!abierto)}
        style={({ pressed }) => [styles.cabecera, pressed && styles.pulsada]}
      >
        <View style={styles.cuadro}>
          <Icono name="clipboard" size={18} color={tone.warning} />
        </View>
        <Text strong numberOfLines={2} style={styles.linea}>
          {/* A count stays on the line of its word. */}
          {linea.replace(/(\d) /g, '$1\u00a0')}
        </Text>
        <Icono name={abierto ? 'chevron-up' : 'chevron-down'} size={18} color={slate[400]} />
      </Pressable>
      {abierto
        ? elementosHoy({ examenes: { items } }).map((examen) => (
            <RenglonHora
              key={examen.id}
              hora={examen.hora ?? '—'}
              titulo={examen.titulo}
              sub={examen.sub.replace(/^Examen · /, '')}
              label={elementoHablado(examen)}
              hint="Abre la ficha del alumno"
              onPress={examen.contactoId ? () => onOpen(`/contacto/${examen.contactoId}`) : undefined}
            />
          ))
        : null}
    </Card>
  );
}

/**
 * The line takes the free width, which keeps the chevron at the right edge.
 */
const styles = StyleSheet.create({
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
  pulsada: { opacity: 0.7 },
  cuadro: { padding: space.s, borderRadius: radius.s, backgroundColor: tone.warningSoft },
  linea: { flex: 1 },
});
