/*
 * Shows either the active or the archived conversations, each row with a swipe that moves it to
 * the other list. The query feeds the rows, and in the active list those that are due for
 * automatic archiving are hidden and passed to `useAutoArchivo`. `Carga` stands around the list
 * and takes the query's state, while one clock serves the times of the rows.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { gutter, maxContentWidth } from '@/shared/ui/theme/breakpoints';
import { useAhora } from '@/shared/hooks/useAhora';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { columna } from '@/shared/ui/theme/columna';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { useAutoArchivo } from '../hooks/useAutoArchivo';
import { useArchivarConversacion, useConversaciones } from '../queries';
import { idsParaAutoArchivar } from '../rules/autoArchivo';
import type { Conversacion } from '../services/mensajes';
import { FilaConversacion } from './FilaConversacion';
import { SwipeableConversacionRow } from './SwipeableConversacionRow';

/**
 * The words and icons of the active list. `gesto` is spread into the swipeable row and `vacio`
 * into the empty state, so their keys must match the props of those components.
 */
const ACTIVAS = {
  gesto: { etiqueta: 'ARCHIVAR', icono: 'archive', color: slate[500] },
  accion: 'Archivar conversación',
  pie: 'Desliza hacia la izquierda para archivar.',
  vacio: {
    icon: 'message-circle',
    title: 'Aún no tienes mensajes de alumnos',
    text: 'Desliza una conversación hacia la izquierda para archivarla.',
  },
} as const;

const ARCHIVADAS = {
  gesto: { etiqueta: 'RESTAURAR', icono: 'rotate-ccw', color: tone.navy },
  accion: 'Restaurar conversación',
  pie: 'Desliza hacia la izquierda para restaurar.',
  vacio: { icon: 'archive', title: 'No hay conversaciones archivadas' },
} as const;

interface ListaConversacionesProps {
  archivadas: boolean;
  cabecera?: ReactElement;
  onAbrir: (conversacion: Conversacion) => void;
}

/**
 * Kept outside the component: a function made anew in each render would be a new component type to
 * React, and the separators would be mounted again.
 */
const Separador = () => <View style={styles.separador} />;

export function ListaConversaciones({ archivadas, cabecera, onAbrir }: ListaConversacionesProps) {
  const { gesto, accion, pie, vacio } = archivadas ? ARCHIVADAS : ACTIVAS;
  const consulta = useConversaciones(archivadas);
  const recarga = useRecarga(consulta);
  const ahora = useAhora();
  const { mutate: archivar } = useArchivarConversacion();

  // The hooks below run on each render, before any data too, and need a list by then.
  const todas = consulta.data?.conversaciones ?? [];
  // Judged from the time at which the data came, not from `ahora`, so a tick of the clock does not
  // change the choice. The archived list has nothing to archive.
  const vencidas = archivadas ? [] : idsParaAutoArchivar(todas, consulta.dataUpdatedAt);
  useAutoArchivo(vencidas);
  // Hides the due ones at once, without waiting for the request: of 10 conversations with 2 due, 8
  // are shown. If all are due, the empty state appears.
  const filas = todas.filter((una) => !vencidas.includes(una.alumno_persona_id));

  function fila(conversacion: Conversacion) {
    // One function for the swipe and for the screen reader's action, so both do the same: archive
    // in the active list, restore in the archived one.
    const onAccion = () => archivar({ alumnoId: conversacion.alumno_persona_id, archivar: !archivadas });
    return (
      <SwipeableConversacionRow {...gesto} onAccion={onAccion}>
        <FilaConversacion
          conversacion={conversacion}
          ahora={ahora}
          accion={accion}
          onAccion={onAccion}
          onPress={() => onAbrir(conversacion)}
        />
      </SwipeableConversacionRow>
    );
  }

  return (
    <Carga query={consulta} error={{ title: 'No se pudieron cargar las conversaciones' }}>
      {() => (
        <Lista
          {...recarga}
          data={filas}
          keyExtractor={(una) => String(una.alumno_persona_id)}
          renderItem={({ item }) => fila(item)}
          contentContainerStyle={styles.lista}
          // A new message moves its conversation to the top, where it has to be seen.
          maintainVisibleContentPosition={{ disabled: true }}
          ItemSeparatorComponent={Separador}
          ListHeaderComponent={cabecera}
          ListFooterComponent={
            filas.length > 0 ? (
              <View style={styles.pie}>
                <Icono name="archive" size={14} color={tone.muted} />
                <Text variant="caption" tone="muted" style={styles.textoPie}>
                  {pie}
                </Text>
              </View>
            ) : null
          }
          empty={<Vacio {...vacio} />}
        />
      )}
    </Carga>
  );
}

/**
 * The list drops its own side padding because each row brings its gutter, which lets the pressed
 * colour reach the edges. The separator is narrower than the content by a gutter at each side.
 */
const styles = StyleSheet.create({
  lista: { paddingHorizontal: 0, paddingTop: 0 },
  separador: {
    ...columna,
    maxWidth: maxContentWidth - 2 * gutter,
    height: StyleSheet.hairlineWidth,
    backgroundColor: slate[200],
  },
  pie: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.l,
  },
  textoPie: { flexShrink: 1 },
});
