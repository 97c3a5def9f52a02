/*
 * Draws a flat list in which day headers, classes, events and course sessions are all rows. The
 * caller prepares the rows, the header and the empty state; here each row gets the drawing for its
 * kind, and what the user does with it goes back through callbacks. No data is changed on the way.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  barColor,
  type Clase,
  EventoRow,
  FilaClase,
  type SesionCurso,
  SesionRow,
  situacionClase,
} from '@/features/agenda';
import { pgToDateKey } from '@/shared/format/timestamp';
import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import type { useRecarga } from '@/shared/ui/screen/useRecarga';
import { slate, space } from '@/shared/ui/theme/tokens';

import type { FilaImpartidas } from '../../rules/impartidas';

interface ListaImpartidasProps {
  /**
   * Already in the order of drawing, with a day's header ahead of its rows: nothing is sorted
   * here, and the sticky positions are read off this order.
   */
  filas: FilaImpartidas[];
  /**
   * One moment for the whole list, so that every class is judged against the same time.
   */
  ahora: number;
  recordadas: ReadonlySet<number>;
  cabecera: ReactElement;
  empty: ReactElement;
  recarga: ReturnType<typeof useRecarga>;
  onVerDia: (dia: string) => void;
  onAbrir: (clase: Clase) => void;
  onCopiar: (clase: Clase) => void;
  onCancelar: (clase: Clase) => void;
  onRecordar: (clase: Clase) => void;
  onFirmarSesion: (sesion: SesionCurso) => void;
}

/** The days of a period. A day's header stays in sight while its rows scroll. */
export function ListaImpartidas({
  filas,
  ahora,
  recordadas,
  cabecera,
  empty,
  recarga,
  ...acciones
}: ListaImpartidasProps) {
  // A press leads to the day of the class, a long press copies it, and signing goes through
  // onAbrir. The changed copy of situacion serves the colour alone; the row itself gets the
  // unchanged one.
  function filaDeClase(clase: Clase) {
    const situacion = situacionClase(clase, ahora);
    return (
      <FilaClase
        clase={clase}
        situacion={situacion}
        // Here only the badge tells of a withdrawn signature.
        color={barColor(clase, { ...situacion, firmaRetirada: false })}
        recordada={recordadas.has(clase.id)}
        onPress={() => acciones.onVerDia(pgToDateKey(clase.fecha_hora_inicio))}
        onLongPress={() => acciones.onCopiar(clase)}
        onFirmar={() => acciones.onAbrir(clase)}
        onCancelar={() => acciones.onCancelar(clase)}
        onRecordar={() => acciones.onRecordar(clase)}
      />
    );
  }

  // A header returns early and so does without the wrapper that spaces the other rows. The last
  // branch takes whatever is neither a class nor an event, so a new kind of row needs a branch of
  // its own before it.
  function fila(item: FilaImpartidas) {
    if (item.tipo === 'dia')
      return (
        <Text variant="caption" strong tone="muted" accessibilityRole="header" style={styles.dia}>
          {item.titulo}
        </Text>
      );
    return (
      <View style={styles.fila}>
        {item.tipo === 'clase' ? (
          filaDeClase(item.clase)
        ) : item.tipo === 'evento' ? (
          <EventoRow evento={item.evento} />
        ) : (
          <SesionRow
            sesion={item.sesion}
            onPress={({ fecha }) => acciones.onVerDia(fecha)}
            onFirmar={acciones.onFirmarSesion}
          />
        )}
      </View>
    );
  }

  // For the rows dia, clase, clase, dia, evento the sticky positions are 0 and 3. getItemType
  // tells the kinds apart, so that a view is reused only for a row of the same kind.
  return (
    <Lista
      {...recarga}
      data={filas}
      keyExtractor={({ key }) => key}
      getItemType={({ tipo }) => tipo}
      renderItem={({ item }) => fila(item)}
      stickyHeaderIndices={filas.flatMap(({ tipo }, i) => (tipo === 'dia' ? [i] : []))}
      // Or taking the filter off would follow the rows in sight down the month, away from the filter.
      maintainVisibleContentPosition={{ disabled: true }}
      ListHeaderComponent={cabecera}
      empty={empty}
    />
  );
}

/**
 * A day's header needs its own background, because the rows pass beneath it while it sticks.
 */
const styles = StyleSheet.create({
  dia: { paddingVertical: space.s, backgroundColor: slate[50] },
  fila: { paddingBottom: space.s },
});
