/*
 * Draws one row of the day's list. partesDe first turns each kind of entry into the same four
 * parts: an hour, perhaps an icon, a text and a closing element. FilaDelDia then lays them out the
 * same way for all kinds, apart from how many lines the text may take.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { EstadoBadge, eventoVisual, nombreAlumno, situacionClase } from '@/features/agenda';
import { horaEscrita } from '@/shared/format/horas';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import type { FilaDeHoy } from '../../rules/resumen';
import { formatHora } from '../../rules/textos';
import { IconoSesion } from './IconoSesion';

/**
 * Takes hours that are already written out, because events and sessions format theirs with
 * different functions: '09:00' and '10:30' give '09:00–10:30'.
 */
const franja = (inicio: string, fin: string) => (
  <Text variant="caption" tone="muted" figures>{`${inicio}–${fin}`}</Text>
);

/**
 * The last part has no test of its own: once classes and events have returned, the row is taken to
 * be a session. A new kind needs its branch before that point.
 */
function partesDe(
  fila: FilaDeHoy,
  ahora: number,
): { hora: string; icono?: ReactNode; texto: string; final: ReactNode } {
  // A class whose student has no name still gets its row, as 'Sin alumno'. This is the one kind
  // that uses ahora, to choose its badge.
  if (fila.tipo === 'clase')
    return {
      hora: formatHora(fila.clase.fecha_hora_inicio),
      texto: nombreAlumno(fila.clase) ?? 'Sin alumno',
      final: <EstadoBadge {...situacionClase(fila.clase, ahora)} />,
    };
  if (fila.tipo === 'evento') {
    const { inicio, fin, etiqueta, conceptoSlug } = fila.evento;
    const { icon, color } = eventoVisual(conceptoSlug);
    return {
      hora: horaEscrita(inicio),
      icono: <Icono name={`mci:${icon}` as const} size={18} color={color} />,
      texto: etiqueta,
      final: franja(horaEscrita(inicio), horaEscrita(fin)),
    };
  }
  // The order of the tests matters: a signed session shows 'Firmada' whatever firmable says, one
  // that can be signed shows 'FIRMAR', and the others show their hours. FIRMAR is a badge, not a
  // button; the press belongs to the whole row. With 12 students the text ends in '· 12 al.', with
  // 0 it is the course name alone.
  const { inicio, fin, cursoNombre, nAlumnos, firmada, firmable } = fila.sesion;
  return {
    hora: formatHora(inicio),
    icono: <IconoSesion sesion={fila.sesion} size={24} />,
    texto: nAlumnos > 0 ? `${cursoNombre} · ${nAlumnos} al.` : cursoNombre,
    final: firmada ? (
      <Insignia color={tone.success} background={tone.successSoft}>
        Firmada
      </Insignia>
    ) : firmable ? (
      <Insignia color={tone.white} background={tone.navy}>
        FIRMAR
      </Insignia>
    ) : (
      franja(formatHora(inicio), formatHora(fin))
    ),
  };
}

/** A class, a course session or a work event in one line. */
export function FilaDelDia({
  fila,
  ahora,
  onPress,
}: {
  fila: FilaDeHoy;
  ahora: number;
  onPress: () => void;
}) {
  const { hora, icono, texto, final } = partesDe(fila, ahora);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.fila, pressed && styles.pulsada]}
    >
      <Text strong figures>
        {hora}
      </Text>
      {icono}
      <Text numberOfLines={fila.tipo === 'evento' ? 1 : 3} style={styles.texto}>
        {texto}
      </Text>
      <View>{final}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 48,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderBottomWidth: 1,
    borderBottomColor: slate[100],
  },
  pulsada: { backgroundColor: slate[100] },
  texto: { flex: 1 },
});
