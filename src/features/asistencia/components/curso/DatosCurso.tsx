/*
 * Renders a course's heading and a card of its details from a single `CursoDetalle`. The two parts
 * treat gaps differently: the heading leaves out a missing state, code or type, while the card
 * keeps its rows and shows a dash for a missing date, number of hours, places or price.
 */
import { StyleSheet, View } from 'react-native';

import { dateDe, mesLegible, padded } from '@/shared/format/calendario';
import { parsePgTimestamp } from '@/shared/format/timestamp';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { coloresEstadoCurso } from '../../rules/coloresEstadoCurso';
import type { CursoDetalle } from '../../services/cursos';

/**
 * Fills the value of a row that has none, so the card keeps the same rows for every course.
 */
const SIN_DATO = '—';

/** 05 de enero de 2026 */
function fecha(texto: string | null) {
  // A plain day is tried first, then a database timestamp. Null and text that neither can read end
  // as the dash.
  const date = dateDe(texto ?? '') ?? parsePgTimestamp(texto);
  // Only the day is padded here; `mesLegible` supplies the month together with the year.
  return date ? `${padded(date.getDate())} de ${mesLegible(date)}` : SIN_DATO;
}

/**
 * Compares with null instead of testing for a truthy value, because 0 is a real figure: a price of
 * 0 reads "0€", and null reads as the dash. Numbers and texts are both joined to the unit, so 20
 * and "20" give "20h".
 */
const conUnidad = (valor: string | number | null, unidad: string) =>
  valor === null ? SIN_DATO : valor + unidad;

/** A course's name and state, and its details below them. */
export const DatosCurso = ({ curso }: { curso: CursoDetalle }) => (
  <>
    <View style={styles.cabecera}>
      <View style={styles.titulo}>
        <Text variant="title" accessibilityRole="header" style={styles.nombre}>
          {curso.nombre_curso}
        </Text>
        {curso.estado ? <Insignia {...coloresEstadoCurso(curso.estado)}>{curso.estado}</Insignia> : null}
      </View>
      {curso.cod_curso ? <Text tone="muted">{curso.cod_curso}</Text> : null}
      {curso.tipo_curso_nombre ? (
        <View style={styles.tipo}>
          {curso.tipo_curso_color ? (
            <View style={[styles.punto, { backgroundColor: curso.tipo_curso_color }]} />
          ) : null}
          <Text tone="muted">{curso.tipo_curso_nombre}</Text>
        </View>
      ) : null}
    </View>
    <Card style={styles.datos}>
      <FilaDato icon="calendar" label="Inicio" value={fecha(curso.fecha_inicio)} />
      <FilaDato divider icon="calendar" label="Fin" value={fecha(curso.fecha_fin)} />
      <FilaDato divider icon="clock" label="Horas" value={conUnidad(curso.horas_curso, 'h')} />
      <FilaDato divider icon="users" label="Plazas" value={curso.plazas_disponibles ?? SIN_DATO} />
      <FilaDato divider icon="dollar-sign" label="Precio" value={conUnidad(curso.precio_base, '€')} />
      <FilaDato divider icon="map-pin" label="Centro" value={curso.centro_nombre} />
    </Card>
  </>
);

/**
 * The title row may wrap, so a state badge that does not fit beside a long name moves below it;
 * `rowGap` then separates the two. The dot is round because its radius is half its width.
 */
const styles = StyleSheet.create({
  cabecera: { gap: space.xs },
  titulo: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.m,
    rowGap: space.xs,
  },
  nombre: { flexGrow: 1, flexShrink: 1 },
  tipo: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  punto: { width: 10, height: 10, borderRadius: 5 },
  datos: { paddingVertical: space.s },
});
