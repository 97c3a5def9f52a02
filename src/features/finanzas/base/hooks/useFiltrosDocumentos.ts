import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';

import { idDeEnlace } from '@/shared/navigation/idDeEnlace';

import { rangoDeParams } from '../rules/parametros';
import { useEmpresaActiva } from '../store';
import { type Grupos, type Pedidos, useFiltrosLista } from './useFiltrosLista';

const PASO = 30;
const PARAMETROS = ['estado', 'pago', 'pendiente_pago', 'tercero', 'desde', 'hasta', 'todas_fechas'] as const;
const SIN_PARAMETROS = Object.fromEntries(PARAMETROS.map((nombre) => [nombre, undefined]));

type Params = Partial<Record<(typeof PARAMETROS)[number], string>>;

/** What only a link can set. */
const fijosDe = (params: Params) => ({
  tercero: idDeEnlace(params.tercero) ?? undefined,
  rango: rangoDeParams(params.desde, params.hasta) ?? undefined,
});

interface Opciones<G extends Grupos> {
  grupos: G;
  /** The values that a link asks for. Any other filter goes. */
  deParams: (params: Params) => Pedidos<G>;
}

/**
 * The filters of the purchases tab and of the sales tab. A tab stays mounted, so a link's parameters are taken off the
 * route once they are applied: the same link then filters again, and coming back from elsewhere changes nothing.
 */
export function useFiltrosDocumentos<const G extends Grupos>({ grupos, deParams }: Opciones<G>) {
  const params = useLocalSearchParams<Params>();
  const navigation = useNavigation<{ setParams(params: Params): void }>();
  const enlace = PARAMETROS.some((nombre) => params[nombre] !== undefined)
    ? JSON.stringify(PARAMETROS.map((nombre) => params[nombre]))
    : null;

  const [visto, setVisto] = useState({ enlace, llegadas: enlace ? 1 : 0 });
  const [fijos, setFijos] = useState(() => fijosDe(params));
  const soltarRango = () => setFijos((antes) => ({ ...antes, rango: undefined }));
  const lista = useFiltrosLista({
    paso: PASO,
    grupos,
    inicial: deParams(params),
    todasFechas: params.todas_fechas === '1',
    alElegirPeriodo: soltarRango,
  });

  // A third party belongs to one company: in another, its id finds nothing, or somebody else.
  const empresa = useEmpresaActiva();
  const [filtrada, setFiltrada] = useState(empresa);
  if (filtrada !== empresa) {
    setFiltrada(empresa);
    setFijos({ ...fijos, tercero: undefined });
  }

  if (enlace !== visto.enlace) {
    setVisto({ enlace, llegadas: visto.llegadas + (enlace ? 1 : 0) });
    if (enlace) {
      setFijos(fijosDe(params));
      lista.soloCon(deParams(params), params.todas_fechas === '1');
    }
  }
  useEffect(() => {
    if (enlace) navigation.setParams(SIN_PARAMETROS);
  }, [enlace, navigation]);

  return {
    ...lista,
    /** How often a link has set the filters. */
    llegadas: visto.llegadas,
    chips: Object.keys(grupos).map((clave) => ({ clave, texto: lista.etiquetaDe(clave) })),
    tercero: fijos.tercero,
    rangoFijo: fijos.rango,
    rango: fijos.rango ?? lista.rango,
    activos: lista.activos || fijos.tercero !== undefined || fijos.rango !== undefined,
    /** For a card that promises all rows of a kind. */
    verTodas(pedidos: Pedidos<G>) {
      setFijos(fijosDe({}));
      lista.soloCon(pedidos, true);
    },
    quitarTercero: () => setFijos({ ...fijos, tercero: undefined }),
    quitarRango() {
      soltarRango();
      lista.alPrincipio();
    },
    hoja: {
      ...lista.hoja,
      onLimpiar() {
        setFijos(fijosDe({}));
        lista.hoja.onLimpiar();
      },
    },
  };
}

/** What the frame reads of them, whichever the groups are. */
export type FiltrosDocumentos = Omit<
  ReturnType<typeof useFiltrosDocumentos>,
  'valores' | 'soloCon' | 'verTodas' | 'elegir' | 'etiquetaDe'
>;
