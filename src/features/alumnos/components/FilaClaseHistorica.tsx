/*
 * Draws a past class as a row with an icon, its type, when it was, the instructor and a badge if
 * it was signed. The content is built once and then placed in one of two wrappers: a pressable for
 * a class that can be opened, a plain view for the rest. Exams differ from ordinary classes in the
 * icon and its background.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { type ClaseHistorica, esExamenClase } from '@/features/agenda';
import { Icono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { cuandoFue } from '../rules/textos';

/** One class of a student's history. Only those of the app's own agenda can be opened. */
export function FilaClaseHistorica({ clase, onAbrir }: { clase: ClaseHistorica; onAbrir: () => void }) {
  const examen = esExamenClase(clase.tipo_clase);
  // A source other than 'nuevo' gives a row without chevron, press effect or button role, and
  // onAbrir is then not used.
  const seAbre = clase.fuente === 'nuevo';
  const contenido = (
    <>
      <View style={[styles.icono, examen && styles.examen]}>
        {examen ? (
          <Icono name="material:assignment-turned-in" color={tone.warning} />
        ) : (
          <IconoCoche size={20} color={tone.navy} />
        )}
      </View>
      <View style={styles.textos}>
        <Text strong numberOfLines={1}>
          {clase.tipo_clase ?? 'Clase'}
        </Text>
        <Text variant="caption" tone="muted" figures>
          {cuandoFue(clase)}
        </Text>
        <View style={styles.pie}>
          <Text variant="caption" tone="muted" numberOfLines={1} style={styles.textos}>
            {clase.profesor_nombre}
          </Text>
          {clase.firma ? (
            <Insignia icon="check" color={tone.success} background={tone.successSoft}>
              Firmada
            </Insignia>
          ) : null}
        </View>
      </View>
      <View style={styles.flecha}>{seAbre ? <Icono name="chevron-right" color={slate[400]} /> : null}</View>
    </>
  );
  // The plain view is marked accessible so that a screen reader takes the row as one item, as it
  // does with the pressable.
  return seAbre ? (
    <Pressable
      accessibilityRole="button"
      onPress={onAbrir}
      style={({ pressed }) => [styles.fila, pressed && styles.pulsada]}
    >
      {contenido}
    </Pressable>
  ) : (
    <View accessible style={styles.fila}>
      {contenido}
    </View>
  );
}

/**
 * The examen style comes after icono in the style array and so replaces its background. The flecha
 * column keeps its width of 20 even when empty, which lines up the texts and badges of rows with
 * and without a chevron.
 */
const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[200],
  },
  pulsada: { opacity: 0.6 },
  icono: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    marginRight: space.xs,
    borderRadius: 20,
    backgroundColor: tone.navySoft,
  },
  examen: { backgroundColor: tone.warningSoft },
  textos: { flex: 1 },
  pie: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  flecha: { width: 20 },
});
