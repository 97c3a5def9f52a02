/**
 * The gradings that are on their way. Each shows at once; those of one skill go out one after another, so that the
 * platform ends at the last tap. They outlive the screen, and end with the cached card: at a logout.
 */
import type { Query, QueryClient } from '@tanstack/react-query';

import { conEvaluacion } from '../rules/evaluacion';
import {
  type AnclaFicha,
  type EvaluacionFicha,
  evaluarFicha,
  type FichaDgt,
  type ValorItemFicha,
} from '../services/ficha';

interface Apartado {
  /** What the platform holds, as far as is known. */
  aceptado: ValorItemFicha;
  /** In the order of the taps. */
  abiertas: EvaluacionFicha[];
  /** Settles when the last of them has. */
  turno: Promise<unknown>;
}

const SIN_EVALUAR: ValorItemFicha = { valor: 0, comentario_privado: null };

const porFicha = new WeakMap<Query, Map<string, Apartado>>();

export const fichaKey = ({ tipo, id }: AnclaFicha) => ['profesor', 'ficha', tipo, id];

const consultaDe = (cache: QueryClient, ancla: AnclaFicha) =>
  cache.getQueryCache().find({ queryKey: fichaKey(ancla) });

export function hayEvaluacionesAbiertas(cache: QueryClient, ancla: AnclaFicha) {
  const consulta = consultaDe(cache, ancla);
  return Boolean(consulta && porFicha.get(consulta)?.size);
}

/** Rejects when the platform did not take this grading; the card then shows the skill without it. */
export async function evaluar(cache: QueryClient, ancla: AnclaFicha, evaluacion: EvaluacionFicha) {
  const queryKey = fichaKey(ancla);
  const consulta = consultaDe(cache, ancla);
  if (!consulta) return evaluarFicha(ancla, evaluacion);
  const sigue = () => consultaDe(cache, ancla) === consulta;
  const slug = evaluacion.apartado;

  // An answer that was asked for before the tap would take it off the screen.
  void cache.cancelQueries({ queryKey });
  const apartados = porFicha.get(consulta) ?? new Map<string, Apartado>();
  const apartado: Apartado = apartados.get(slug) ?? {
    aceptado: cache.getQueryData<FichaDgt>(queryKey)?.valores[slug] ?? SIN_EVALUAR,
    abiertas: [],
    turno: Promise.resolve(),
  };
  porFicha.set(consulta, apartados.set(slug, apartado));

  function mostrar() {
    const valor = apartado.abiertas.reduce(conEvaluacion, apartado.aceptado);
    cache.setQueryData<FichaDgt>(
      queryKey,
      (ficha) => ficha && { ...ficha, valores: { ...ficha.valores, [slug]: valor } },
    );
  }

  async function enviar() {
    if (!sigue()) throw new Error('La sesión ha cambiado');
    try {
      await evaluarFicha(ancla, evaluacion);
      apartado.aceptado = conEvaluacion(apartado.aceptado, evaluacion);
    } finally {
      apartado.abiertas.shift();
      if (apartado.abiertas.length === 0) apartados.delete(slug);
      if (sigue()) mostrar();
      if (apartados.size === 0) void cache.invalidateQueries({ queryKey });
    }
  }

  apartado.abiertas.push(evaluacion);
  mostrar();
  const enviada = apartado.turno.then(enviar);
  apartado.turno = enviada.catch(() => {});
  return enviada;
}
