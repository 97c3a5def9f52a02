/*
 * Merges three histories, each with its own query, into the rows of one virtualised list, and can
 * scroll once to a section asked for by name. Rows carry their finished node, so the list only has
 * to place them. The scroll waits until the list has drawn and the histories have settled, then
 * happens once, so that later reloads do not pull the reader back.
 */
import type { FlashListRef } from '@shopify/flash-list';
import type { UseQueryResult } from '@tanstack/react-query';
import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';

import { Lista } from '@/shared/ui/screen/Lista';
import { space } from '@/shared/ui/theme/tokens';

import { useItvVehiculo, useTicketsVehiculo } from '../../queries';
import { formatFechaCorta } from '../../rules/formato';
import type { TicketGasolina, VehiculoDetalle } from '../../services/registros';
import { ICONOS_SECCION } from '../iconosSeccion';
import { FilaInspeccion, FilaMantenimiento, FilaTicket } from './filas';
import { type Renglon, renglonesDe } from './renglonesDe';

/**
 * How long it must stay quiet after the first drawing, or after new tickets or inspections, before
 * scrolling.
 */
const ESPERA_SECCION_MS = 350;

/** `scrollToIndex` measures the rows on its way, but stops short of the list's end: the last bit is done by hand. */
async function llevarA(lista: FlashListRef<Renglon>, index: number) {
  await lista.scrollToIndex({ index, animated: true });
  // Read after the first scroll, when the row has been measured. The layout counts from the first
  // row, so the header's height is added: a row at 1200 below a header of 900 needs offset 2100.
  const y = lista.getLayout(index)?.y;
  if (y !== undefined) lista.scrollToOffset({ offset: lista.getFirstItemOffset() + y, animated: true });
}

interface HistorialesProps {
  vehiculoId: number;
  detalle: UseQueryResult<VehiculoDetalle>;
  /** The history to scroll to, once. */
  seccion?: string;
  /** Everything above the histories. */
  cabecera: ReactElement;
  onTicket: (ticket: TicketGasolina) => void;
}

/** The record's one list: refuels, workshop visits and inspections, below each other. */
export function Historiales({ vehiculoId, detalle, seccion, cabecera, onTicket }: HistorialesProps) {
  const tickets = useTicketsVehiculo(vehiculoId);
  const itv = useItvVehiculo(vehiculoId);
  const revision = detalle.data?.ultima_revision;
  // All three share one list, so keys must be unique across them. The title row's key has to equal
  // its `seccion`, or the search below does not find it.
  const renglones = [
    ...renglonesDe({
      seccion: 'repostajes',
      titulo: 'Repostajes',
      consulta: tickets,
      apuntes: tickets.data?.tickets,
      fila: (ticket) => <FilaTicket ticket={ticket} onPress={() => onTicket(ticket)} />,
      vacio: { icon: 'file-text', text: 'Aún no hay tickets' },
      error: 'Error al cargar tickets',
    }),
    ...renglonesDe({
      seccion: 'taller',
      titulo: 'Taller y mantenimiento',
      nota: revision && `Última: ${formatFechaCorta(revision)}`,
      consulta: detalle,
      apuntes: detalle.data?.mantenimientos,
      fila: (visita) => <FilaMantenimiento visita={visita} />,
      vacio: { icon: ICONOS_SECCION.taller, text: 'Sin mantenimientos registrados' },
      error: 'No se pudo cargar la ficha',
    }),
    ...renglonesDe({
      seccion: 'itv',
      titulo: 'Inspecciones ITV',
      consulta: itv,
      apuntes: itv.data?.inspecciones,
      fila: (inspeccion) => <FilaInspeccion inspeccion={inspeccion} />,
      vacio: { icon: ICONOS_SECCION.itv, text: 'Sin inspecciones registradas' },
      error: 'No se pudieron cargar las inspecciones',
    }),
  ];

  const lista = useRef<FlashListRef<Renglon>>(null);
  // Moves on from 'dibujada' only when the section is found, and 'llevada' is final: no timer
  // starts after it.
  const [fase, setFase] = useState<'sin-dibujar' | 'dibujada' | 'llevada'>('sin-dibujar');
  // An effect event sees the rows of the latest render without making them a dependency; they are
  // a new array on each render and would restart the wait every time.
  const irASeccion = useEffectEvent(() => {
    const index = renglones.findIndex(({ key, tipo }) => tipo === 'titulo' && key === seccion);
    // An unknown section leaves the phase alone, so data that arrives later may start another try.
    if (index < 0) return;
    setFase('llevada');
    if (lista.current) void llevarA(lista.current, index);
  });
  // A history that arrives meanwhile moves the sections below it: the wait begins again.
  useEffect(() => {
    if (!seccion || fase !== 'dibujada') return;
    // Drawn at 0 ms with tickets arriving at 200, the first timer is cancelled and the scroll
    // starts at 550.
    const timer = setTimeout(() => irASeccion(), ESPERA_SECCION_MS);
    return () => clearTimeout(timer);
  }, [seccion, fase, tickets.data, itv.data]);

  return (
    <Lista
      ref={lista}
      data={renglones}
      gap={space.s}
      keyExtractor={({ key }) => key}
      getItemType={({ tipo }) => tipo}
      renderItem={({ item }) => item.node}
      ListHeaderComponent={cabecera}
      // The header grows as its parts arrive, and its papers must stay at the top.
      maintainVisibleContentPosition={{ disabled: true }}
      onLoad={() => setFase('dibujada')}
    />
  );
}
