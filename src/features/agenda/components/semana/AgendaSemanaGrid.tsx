/*
 * Lays the week out as absolutely placed stacks over a shared background, one point of height for
 * each minute. Classes, course sessions and events are sorted into days, turned into blocks and
 * stacked; the visible range and the measured width then give each stack its place. Gestures
 * travel back up through `PilaEnSemana`, which decides between acting on a lone block and opening
 * a stack of several. The key of the lifted stack is the shared state: while it is set, scrolling
 * and pull to refresh are off.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { sameYMD } from '@/shared/format/calendario';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { signal, space, tone } from '@/shared/ui/theme/tokens';

import { useLevantada } from '../../hooks/semana/useLevantada';
import { apilar, bloquesDelDia, type PilaBloques, rangoVisible } from '../../rules/bloques';
import { minutoDelDia } from '../../rules/minutos';
import { buildSecciones } from '../../rules/secciones';
import type { Clase, EventoAgenda, SesionCurso } from '../../services/agenda';
import { BloquePila } from './BloquePila';
import { CabeceraSemana } from './CabeceraSemana';
import { FondoSemana } from './FondoSemana';
import { ANCHO_HORAS } from './medidas';
import { abrirMenu, tocar, type Toques } from './toques';

interface AgendaSemanaGridProps extends Toques {
  dias: Date[];
  clases: Clase[];
  /**
   * Keyed like the sections from `buildSecciones`; a day without an entry counts as empty. The
   * stacks are memoised on this map's identity, so a changed day needs a new map and an unchanged
   * week should keep the old one.
   */
  sesionesByDay: Map<string, SesionCurso[]>;
  eventosByDay: Map<string, EventoAgenda[]>;
  hoy: Date;
  /**
   * A timestamp in milliseconds, as `new Date` takes it.
   */
  ahora: number;
  /**
   * Ids of classes, matched against `bloque.clase.id`.
   */
  movidasSinAvisar: number[];
  refrescando: boolean;
  onRefrescar: () => unknown;
  onSelectDia: (dia: Date) => void;
  onSelectHueco: (dia: Date, minuto: number) => void;
  /** A tap or a long press on a stack of several. */
  onOpenPila: (pila: PilaBloques) => void;
  /**
   * Asked only for an event that stands alone in its stack.
   */
  eventoArrastrable: (evento: EventoAgenda) => boolean;
  /**
   * `dias` and `minutos` are offsets from the present place, not a target: -1 and 30 mean a day
   * earlier and half an hour later.
   */
  onMoverClase: (clase: Clase, dias: number, minutos: number) => void;
  onMoverEvento: (evento: EventoAgenda, dias: number, minutos: number) => void;
  onArrastreCambia: (levantado: boolean) => void;
}

/** The week: a column for each day, and in it a block for each start. It decides nothing, and reports every gesture. */
export function AgendaSemanaGrid({
  dias,
  clases,
  sesionesByDay,
  eventosByDay,
  hoy,
  ahora,
  ...host
}: AgendaSemanaGridProps) {
  // Stays 0 until the first layout.
  const [anchoTotal, setAnchoTotal] = useState(0);
  // Holds one key or null, so at most one stack is lifted at a time.
  const [levantada, setLevantada] = useLevantada(host.onArrastreCambia);

  // The stacks must outlive a lift, or all blocks are drawn again just as the finger starts to move.
  const columnas = useMemo(
    () =>
      buildSecciones(dias, clases).map(({ key, data }) =>
        apilar(bloquesDelDia(key, data, sesionesByDay.get(key) ?? [], eventosByDay.get(key) ?? [])),
      ),
    [dias, clases, sesionesByDay, eventosByDay],
  );
  // One range serves all the columns, so that a given minute lies at the same height in each day.
  // With `primero` at 480, a block that starts at minute 600 sits 120 down.
  const rango = rangoVisible(columnas.flat());
  const { primero, ultimo } = rango;
  // Before the layout is measured this is not a usable width, hence the `ancho > 0` tests below.
  // If 350 remain beside the hours, seven days get 50 each.
  const ancho = (anchoTotal - ANCHO_HORAS) / dias.length;
  // -1 when today is not among the days shown, which hides the line of the current time.
  const columnaHoy = dias.findIndex((dia) => sameYMD(dia, hoy));
  // The line is drawn only inside the visible range, and 1 higher than its minute because it is 2
  // thick and should be centred on it.
  const minuto = minutoDelDia(new Date(ahora));

  const dibujar = (pila: PilaBloques, columna: number) => (
    <PilaEnSemana
      key={pila.key}
      pila={pila}
      x={ANCHO_HORAS + columna * ancho}
      ancho={ancho}
      primero={primero}
      levantada={levantada === pila.key}
      ahora={ahora}
      host={host}
      onLevantada={setLevantada}
    />
  );

  return (
    <View style={styles.grid}>
      <CabeceraSemana dias={dias} hoy={hoy} onSelectDia={host.onSelectDia} />
      <ScrollView
        scrollEnabled={levantada === null}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        refreshControl={
          <Recarga
            enabled={levantada === null}
            refreshing={host.refrescando}
            onRefresh={() => void host.onRefrescar()}
          />
        }
      >
        {/* All blocks lie in one layer, so that a lifted one passes over the other days' too. */}
        <View
          style={{ height: ultimo - primero }}
          onLayout={({ nativeEvent }) => setAnchoTotal(nativeEvent.layout.width)}
        >
          <FondoSemana dias={dias} hoy={hoy} rango={rango} onSelectHueco={host.onSelectHueco} />
          {ancho > 0 ? columnas.flatMap((pilas, i) => pilas.map((pila) => dibujar(pila, i))) : null}
          {ancho > 0 && columnaHoy >= 0 && minuto >= primero && minuto <= ultimo ? (
            <View
              style={[
                styles.now,
                { top: minuto - primero - 1, left: ANCHO_HORAS + columnaHoy * ancho, width: ancho },
              ]}
            />
          ) : null}
        </View>
      </ScrollView>
    </View>
  );
}

interface PilaEnSemanaProps {
  pila: PilaBloques;
  x: number;
  ancho: number;
  primero: number;
  levantada: boolean;
  ahora: number;
  /**
   * What the grid leaves over once it has taken out the data it lays out itself: the callbacks,
   * the refresh state and the ids of the moved classes.
   */
  host: Omit<AgendaSemanaGridProps, 'dias' | 'clases' | 'sesionesByDay' | 'eventosByDay' | 'hoy' | 'ahora'>;
  onLevantada: (key: string | null) => void;
}

/** Binds a stack to the grid's callbacks. The React Compiler keeps those of a component, but not those made in a loop. */
function PilaEnSemana({ pila, x, ancho, primero, levantada, ahora, host, onLevantada }: PilaEnSemanaProps) {
  // The first block speaks for the whole stack, so a stack must hold at least one.
  const [bloque] = pila.bloques;
  const sola = pila.bloques.length === 1;

  // Receives whole days and minutes from `BloquePila`, which reports a drop in the same place as a
  // menu instead. A course session matches neither branch, and is not draggable below either.
  function mover(diasMas: number, minutos: number) {
    if (bloque.tipo === 'clase') host.onMoverClase(bloque.clase, diasMas, minutos);
    else if (bloque.tipo === 'evento') host.onMoverEvento(bloque.evento, diasMas, minutos);
  }

  // A stack of several cannot be dragged, and both its tap and its long press open the list of its
  // blocks.
  return (
    <BloquePila
      pila={pila}
      columna={{ x, ancho, primero }}
      arrastrable={
        sola &&
        (bloque.tipo === 'clase' || (bloque.tipo === 'evento' && host.eventoArrastrable(bloque.evento)))
      }
      levantada={levantada}
      sinAvisar={bloque.tipo === 'clase' && host.movidasSinAvisar.includes(bloque.clase.id)}
      ahora={ahora}
      onTap={() => (sola ? tocar(bloque, host) : host.onOpenPila(pila))}
      onMenu={() => (sola ? abrirMenu(bloque, host) : host.onOpenPila(pila))}
      onLevantar={(arriba) => onLevantada(arriba ? pila.key : null)}
      onMover={mover}
    />
  );
}

/**
 * `now` lets touches through to whatever lies beneath it.
 */
const styles = StyleSheet.create({
  grid: { flex: 1, backgroundColor: tone.white },
  content: { paddingVertical: space.s },
  now: { position: 'absolute', zIndex: 2, height: 2, backgroundColor: signal.bad, pointerEvents: 'none' },
});
