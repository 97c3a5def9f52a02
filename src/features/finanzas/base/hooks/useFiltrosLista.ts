import { useState } from 'react';

import type { OpcionFiltro, SeccionFiltro } from '../rules/filtros';
import { useBusquedaPaginada } from './useBusquedaPaginada';
import { usePeriodoLista } from './usePeriodoLista';

/** The filters of a list beside its period, by their keys and in the order of the sheet. */
export type Grupos = Record<string, { titulo: string; opciones: readonly OpcionFiltro[]; defecto: string }>;

type Valores<G extends Grupos> = { [Clave in keyof G]: G[Clave]['opciones'][number]['value'] };

/** Values as a link brings them: those that are no option of their group are ignored. */
export type Pedidos<G extends Grupos> = { [Clave in keyof G]?: unknown };

interface Opciones<G extends Grupos> {
  paso: number;
  grupos: G;
  inicial?: Pedidos<G>;
  todasFechas?: boolean;
  /** Somebody has chosen a period in the sheet. */
  alElegirPeriodo?: () => void;
}

const opcionDe = (grupo: Grupos[string] | undefined, valor: unknown) =>
  grupo?.opciones.find(({ value }) => value === valor);

const validos = (grupos: Grupos, pedidos: object) =>
  Object.fromEntries(Object.entries(pedidos).filter(([clave, valor]) => opcionDe(grupos[clave], valor)));

/** Search, filters, period and size of a list, and what its filter sheet takes. Every choice begins at the first page. */
export function useFiltrosLista<const G extends Grupos>({
  paso,
  grupos,
  inicial = {},
  todasFechas = false,
  alElegirPeriodo,
}: Opciones<G>) {
  const busqueda = useBusquedaPaginada(paso);
  const periodo = usePeriodoLista(todasFechas);
  const [elegidos, setElegidos] = useState<Record<string, string>>(() => validos(grupos, inicial));
  const [abierta, setAbierta] = useState(false);

  function elegir(clave: keyof G, valor: string) {
    setElegidos((antes) => ({ ...antes, ...validos(grupos, { [clave]: valor }) }));
    busqueda.alPrincipio();
  }

  /** Only what is asked for, as if the list had just been opened: an old search or filter would hide a counter's rows. */
  function soloCon(pedidos: Pedidos<G>, conTodasFechas: boolean) {
    setElegidos(validos(grupos, pedidos));
    periodo.limpiar(conTodasFechas);
    busqueda.setTexto('');
    busqueda.alPrincipio();
  }

  const secciones: SeccionFiltro[] = Object.entries(grupos).map(([clave, { titulo, opciones, defecto }]) => ({
    clave,
    titulo,
    opciones,
    valor: elegidos[clave] ?? defecto,
    onChange: (valor) => elegir(clave, valor),
  }));
  const valores = Object.fromEntries(secciones.map(({ clave, valor }) => [clave, valor])) as Valores<G>;
  const delPeriodo = periodo.secciones(() => {
    busqueda.alPrincipio();
    alElegirPeriodo?.();
  });

  return {
    ...busqueda,
    valores,
    soloCon,
    elegir,
    etiquetaDe: (clave: keyof G) => opcionDe(grupos[clave], valores[clave])?.label ?? '',
    rango: periodo.rango,
    etiquetaPeriodo: periodo.etiqueta,
    /** The search does not count. */
    activos: !periodo.esDefecto || secciones.some(({ clave, valor }) => valor !== grupos[clave]?.defecto),
    abrir: () => setAbierta(true),
    hoja: {
      visible: abierta,
      onClose: () => setAbierta(false),
      secciones: [...secciones, ...delPeriodo],
      onLimpiar() {
        setElegidos({});
        periodo.limpiar();
        busqueda.alPrincipio();
      },
    },
  };
}
