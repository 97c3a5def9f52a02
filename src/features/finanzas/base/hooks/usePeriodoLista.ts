/*
 * Keeps the period chosen for a list and derives from it the date range, the labels and the filter
 * sheet's sections. The choice is stored raw, with a null year for the current one, and resolved
 * against today's date in Madrid on each render, so an untouched list moves on with the calendar.
 * The sections write back through the same state, then call `alTerminar`.
 */
import { useState } from 'react';

import { hoyMadrid } from '@/shared/format/diasContables';
import {
  anioEfectivo,
  aniosElegibles,
  esPeriodo,
  ETIQUETA_PERIODO,
  ETIQUETA_TODAS,
  etiquetaChip,
  type Periodo,
  PERIODOS,
  RANGO_TODAS,
  rangoDePeriodo,
} from '@/shared/format/periodos';
import { useAhora } from '@/shared/hooks/useAhora';

import { useSociedad } from './useSociedad';

interface Eleccion {
  periodo: Periodo;
  /** Null is the current year. */
  anio: number | null;
  /**
   * While true it overrides `periodo`, which keeps its value underneath.
   */
  todas: boolean;
}

const PERIODO_LISTA_DEFECTO: Periodo = 'anio';
const DEFECTO: Eleccion = { periodo: PERIODO_LISTA_DEFECTO, anio: null, todas: false };

/** The period of a list, for as long as the list is shown, with its sections of the filter sheet. */
export function usePeriodoLista(empezarConTodas = false) {
  const { sociedad } = useSociedad();
  // Tabs stay mounted overnight, and what is booked in the morning must not fall outside the range.
  const hoy = hoyMadrid(new Date(useAhora()));
  const [eleccion, setEleccion] = useState({ ...DEFECTO, todas: empezarConTodas });
  const cambiar = (cambio: Partial<Eleccion>) => setEleccion((antes) => ({ ...antes, ...cambio }));

  const [pedido, setPedido] = useState(empezarConTodas);
  // Follows a later change of the argument during render: turning true shows all dates, turning
  // false leaves the current choice alone.
  if (pedido !== empezarConTodas) {
    setPedido(empezarConTodas);
    if (empezarConTodas) cambiar({ todas: true });
  }

  const { periodo, todas } = eleccion;
  const anio = anioEfectivo(eleccion.anio, hoy);
  const porAnio = !todas && periodo === 'anio';

  function secciones(alTerminar?: () => void) {
    const dePeriodo = {
      clave: 'periodo',
      titulo: 'Periodo',
      opciones: [
        ...PERIODOS.map((value): { value: string; label: string } => ({
          value,
          label: ETIQUETA_PERIODO[value],
        })),
        ...(todas ? [{ value: 'todas', label: ETIQUETA_TODAS }] : []),
      ],
      valor: todas ? 'todas' : periodo,
      onChange(valor: string) {
        // The year is left untouched: pick 2023, go to another period and back to 'anio', and 2023
        // is still selected. A value that is no period changes nothing, yet `alTerminar` still
        // runs.
        if (esPeriodo(valor)) cambiar({ periodo: valor, todas: false });
        alTerminar?.();
      },
    };
    const anios = aniosElegibles(
      sociedad?.ejercicios.map((ejercicio) => ejercicio.anio),
      hoy,
    );
    const deAnio = {
      clave: 'anio',
      titulo: 'Ejercicio',
      opciones: anios.map((uno) => ({ value: String(uno), label: String(uno) })),
      valor: String(anio),
      onChange(valor: string) {
        cambiar({ anio: Number(valor) });
        alTerminar?.();
      },
    };
    return porAnio ? [dePeriodo, deAnio] : [dePeriodo];
  }

  // `esDefecto` compares resolved years, so picking the current year by hand counts as the default
  // just as null does.
  return {
    periodo,
    anio,
    todas,
    rango: todas ? RANGO_TODAS : rangoDePeriodo(periodo, hoy, anio),
    etiqueta: todas ? ETIQUETA_TODAS : etiquetaChip(periodo, anio, hoy),
    esDefecto: !todas && periodo === PERIODO_LISTA_DEFECTO && anio === anioEfectivo(null, hoy),
    limpiar: (conTodas = false) => setEleccion({ ...DEFECTO, todas: conTodas }),
    secciones,
  };
}
