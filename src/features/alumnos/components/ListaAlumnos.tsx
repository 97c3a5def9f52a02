/*
 * Shows an instructor's current students as a searchable list, with a notice of new assignments
 * above the rows and two folding sections for passed and former students below. One search text
 * filters the three groups alike through buscarAlumnos on each render, so no filtered copy is kept
 * in state. The search field stands outside the list and does not scroll away with the rows.
 * Refreshing comes ready from the caller in recarga, and a press on a row goes back up through
 * onAbrir.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { AlumnoAsignado, AlumnosAsignados } from '@/features/agenda';
import { Text } from '@/shared/ui/basics/Text';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { Lista } from '@/shared/ui/screen/Lista';
import type { useRecarga } from '@/shared/ui/screen/useRecarga';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { Vacio } from '@/shared/ui/states/Vacio';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { fontSize, space, tone } from '@/shared/ui/theme/tokens';

import { buscarAlumnos } from '../rules/busqueda';
import { detalleAntiguo, detalleAprobado, nombreDe } from '../rules/textos';
import { FilaAlumno } from './FilaAlumno';
import { SeccionEx } from './SeccionEx';

interface ListaAlumnosProps {
  asignados: AlumnosAsignados;
  /**
   * Has to hold the same objects as asignados.alumnos: rows are marked as new with includes, which
   * compares by reference, so an equal copy would get no badge.
   */
  nuevos: AlumnoAsignado[];
  /**
   * Spread into the list ahead of the other props, so what this component sets itself wins over
   * it.
   */
  recarga: ReturnType<typeof useRecarga>;
  onAbrir: (personaId: number) => void;
}

/**
 * One student reads "Tienes un alumno nuevo asignado: " and two read "Tienes 2 alumnos nuevos
 * asignados: ", followed by the names. The list leaves the notice out when there are none.
 */
const AvisoNuevos = ({ nuevos }: { nuevos: AlumnoAsignado[] }) => (
  <View accessible role="alert" style={styles.aviso}>
    <LineaAviso icon="user-plus">
      {nuevos.length === 1
        ? 'Tienes un alumno nuevo asignado: '
        : `Tienes ${nuevos.length} alumnos nuevos asignados: `}
      <Text variant="caption" strong style={styles.nombres}>
        {nuevos.map(nombreDe).join(', ')}
      </Text>
    </LineaAviso>
  </View>
);

/** The instructor's students with their search, and below them those of former times. */
export function ListaAlumnos({
  asignados: { alumnos, aptos, antiguos },
  nuevos,
  recarga,
  onAbrir,
}: ListaAlumnosProps) {
  // Kept as typed, so the field shows the spaces too; the trimmed busqueda does the filtering and
  // picks the message for an empty list.
  const [texto, setTexto] = useState('');
  // A width of 379 is narrow and 380 is not. The smaller font applies only while the field is
  // empty, so typed text keeps its normal size.
  const estrecho = useWindowDimensions().width < 380;
  // Without students there is no search field, and nobody could empty it.
  const busqueda = alumnos.length > 0 ? texto.trim() : '';
  return (
    <>
      {alumnos.length > 0 ? (
        <View style={styles.buscador}>
          <Buscador
            placeholder="Buscar alumno por nombre o teléfono"
            value={texto}
            onChangeText={setTexto}
            style={estrecho && !texto && styles.pistaCorta}
          />
        </View>
      ) : null}
      <Lista
        {...recarga}
        data={buscarAlumnos(alumnos, busqueda)}
        keyExtractor={({ asignacion_id }) => String(asignacion_id)}
        renderItem={({ item }) => (
          <FilaAlumno alumno={item} nuevo={nuevos.includes(item)} onAbrir={onAbrir} />
        )}
        gap={space.s}
        keyboardDismissMode="on-drag"
        // Rows that a shorter search brings back must not come up above the upper edge.
        maintainVisibleContentPosition={{ disabled: true }}
        ListHeaderComponent={nuevos.length > 0 ? <AvisoNuevos nuevos={nuevos} /> : null}
        ListFooterComponent={
          <View style={styles.pie}>
            <SeccionEx
              titulo="Aprobados"
              icono="award"
              filas={buscarAlumnos(aptos, busqueda).map((apto) => ({
                key: `apto-${apto.alumno_persona_id}`,
                nombre: nombreDe(apto),
                detalle: detalleAprobado(apto),
              }))}
            />
            <SeccionEx
              titulo="Ya no asignados"
              icono="user-minus"
              filas={buscarAlumnos(antiguos, busqueda).map((antiguo) => ({
                key: `ex-${antiguo.alumno_persona_id}`,
                nombre: nombreDe(antiguo),
                detalle: detalleAntiguo(antiguo),
              }))}
            />
          </View>
        }
        empty={
          busqueda ? (
            <Vacio icon="search" title={`Ningún alumno coincide con “${busqueda}”`} />
          ) : (
            <Vacio icon="users" title="No tienes alumnos asignados todavía" />
          )
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  buscador: { ...columna, paddingHorizontal: gutter, paddingTop: space.s, paddingBottom: space.xs },
  // The placeholder is longer than a narrow phone is wide.
  pistaCorta: { fontSize: fontSize.caption },
  aviso: { marginBottom: space.s },
  nombres: { color: tone.navy },
  pie: { marginTop: space.m },
});
