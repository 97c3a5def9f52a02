/*
 * Builds the list of a single day by merging its classes, sessions and events into one array of
 * tagged items, each drawn by the row for its type. The same day key finds the sessions and events
 * and identifies the list. When a class is highlighted, an effect scrolls to it.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import type { AlDesplazar } from '@/shared/ui/screen/useApartar';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import type { AgendaCargada } from '../../hooks/dia/useAgendaCargada';
import { type ItemAgenda, itemsDelDia } from '../../rules/itemsDelDia';
import { buildSecciones, formatSectionHeaderLabel } from '../../rules/secciones';
import { EventoRow } from '../filas/EventoRow';
import { SesionRow } from '../filas/SesionRow';
import type { AccionesAgenda, MarcasAgenda } from './AccionesAgenda';
import { ClaseDelDia } from './ClaseDelDia';

/** Below the last row, so that the floating button covers none. */
const SITIO_BOTON = 96;

interface ListaDiaProps {
  dia: Date;
  hoy: Date;
  agenda: AgendaCargada;
  marcas: MarcasAgenda;
  acciones: AccionesAgenda;
  alDesplazar?: AlDesplazar;
}

/** The classes, course sessions and work events of one day, in order. */
export function ListaDia({ dia, hoy, agenda, marcas, acciones, alDesplazar }: ListaDiaProps) {
  // Asked for one day, so the first section is the one wanted. Its key must have the same form as
  // the keys of the two maps below, or sessions and events would be missing without any error.
  const { key, data: clases } = buildSecciones([dia], agenda.clases)[0]!;
  const sesiones = agenda.sesionesByDay.get(key) ?? [];
  const eventos = agenda.eventosByDay.get(key) ?? [];
  const items = itemsDelDia(clases, sesiones, eventos);

  // A copy that flashes below the fold would not be seen.
  const lista = useRef<FlashListRef<(typeof items)[number]>>(null);
  // The position among all the items, not just the classes, because that is what the list scrolls
  // by. It is -1 when nothing is highlighted or the class belongs to another day.
  const resaltada = items.findIndex((item) => item.tipo === 'clase' && item.clase.id === marcas.resaltada);
  // Depends on the index alone, so a redraw for a new time does not pull the list back while the
  // user scrolls. The 0.5 places the row in the middle of the view.
  useEffect(() => {
    if (resaltada >= 0)
      void lista.current?.scrollToIndex({ index: resaltada, viewPosition: 0.5, animated: true });
  }, [resaltada]);

  // Whatever is neither a class nor a session is drawn as an event, so a new type of item needs
  // its own branch before the last return.
  function fila(item: ItemAgenda) {
    if (item.tipo === 'clase')
      return <ClaseDelDia clase={item.clase} ahora={agenda.ahora} marcas={marcas} acciones={acciones} />;
    if (item.tipo === 'sesion') return <SesionRow sesion={item.sesion} onFirmar={acciones.onFirmarSesion} />;
    return (
      <EventoRow
        evento={item.evento}
        hint="Abre el evento para cambiarlo o retirarlo"
        onPress={() => acciones.onAbrirEvento(item.evento)}
      />
    );
  }

  // The props of recarga and alDesplazar are spread last, so they replace any of the same name set
  // above them.
  return (
    <Lista
      // Each day starts at its top.
      key={key}
      ref={lista}
      data={items}
      keyExtractor={(item) => item.key}
      getItemType={(item) => item.tipo}
      renderItem={({ item }) => fila(item)}
      gap={space.s}
      ListHeaderComponent={
        items.length > 0 ? (
          <Text variant="caption" strong tone="muted" accessibilityRole="header" style={styles.header}>
            {formatSectionHeaderLabel(dia, hoy, clases.length, sesiones.length, eventos.length)}
          </Text>
        ) : null
      }
      empty={<Vacio icon="calendar" title="Sin clases este día" />}
      contentContainerStyle={styles.content}
      {...agenda.recarga}
      {...alDesplazar}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.m, paddingBottom: SITIO_BOTON },
  header: { paddingTop: space.xs, paddingBottom: space.s },
});
