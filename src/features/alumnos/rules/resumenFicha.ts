/*
 * Reduces a record card's catalogue and grades to counts, percentages and traffic-light colours.
 * Each block is worked out first, and the card's figures are then summed from those results, so
 * both follow the same thresholds. A skill without a grade counts as level 0, and an empty block
 * or catalogue gives 0 percent instead of a division by zero.
 */
import type { BloqueFicha, FichaDgt } from '../services/ficha';

type Semaforo = 'gris' | 'rojo' | 'ambar' | 'verde';

export interface ResumenBloque {
  numero: number;
  totalItems: number;
  dominados: number;
  enProgreso: number;
  sinEvaluar: number;
  semaforo: Semaforo;
  sumaPeso: number;
  /** The mean weight of its skills' levels, 0 to 100. */
  porcentaje: number;
}

/**
 * Indexed by level, 0 to 5. The steps are uneven: level 4, the first that counts as mastered,
 * weighs 75.
 */
const PESO_NIVEL = [0, 15, 30, 50, 75, 100];

const COLOR_SEMAFORO = { verde: '#22c55e', ambar: '#f59e0b', rojo: '#ef4444', gris: '#cbd5e1' };

const suma = (valores: number[]) => valores.reduce((a, b) => a + b, 0);
const media = (total: number, cuantos: number) => (cuantos > 0 ? Math.round(total / cuantos) : 0);

/**
 * A fraction is cut off before the lookup, so 3.7 weighs 50; a level outside the table, such as 6,
 * weighs 0.
 */
const pesoNivel = (nivel: number) => PESO_NIVEL[Math.trunc(nivel)] ?? 0;

export const semaforoColor = (semaforo: Semaforo) => COLOR_SEMAFORO[semaforo];

function calcularSemaforo(dominados: number, total: number, sinEvaluar: number): Semaforo {
  // This test has to come first: an ungraded block has no mastered skill either and would turn
  // red. An empty block, 0 of 0, ends here as well.
  if (sinEvaluar === total) return 'gris';
  if (dominados === 0) return 'rojo';
  return dominados === total ? 'verde' : 'ambar';
}

export const itemsDe = (bloque: BloqueFicha) => bloque.subapartados.flatMap(({ items }) => items);

export function calcularResumenBloque(bloque: BloqueFicha, valores: FichaDgt['valores']): ResumenBloque {
  const niveles = itemsDe(bloque).map(({ slug }) => valores[slug]?.valor ?? 0);
  const totalItems = niveles.length;
  const dominados = niveles.filter((nivel) => nivel >= 4).length;
  const sinEvaluar = niveles.filter((nivel) => nivel < 1).length;
  // Levels 5, 3 and 0 weigh 100 + 50 + 0 = 150, a percentage of 150 / 3 = 50. One skill is
  // mastered, one in progress and one not evaluated, so the block is amber.
  const sumaPeso = suma(niveles.map(pesoNivel));
  return {
    numero: bloque.numero,
    totalItems,
    dominados,
    enProgreso: totalItems - dominados - sinEvaluar,
    sinEvaluar,
    semaforo: calcularSemaforo(dominados, totalItems, sinEvaluar),
    sumaPeso,
    porcentaje: media(sumaPeso, totalItems),
  };
}

/** The whole card has two percentages: `dominio` counts progress at any level, `dominado` only mastered skills. */
export function resumenFicha({ catalogo, valores }: Pick<FichaDgt, 'catalogo' | 'valores'>) {
  const bloques = catalogo.map((bloque) => calcularResumenBloque(bloque, valores));
  // Summing before dividing gives each skill the same weight; a mean of the blocks' percentages
  // would favour the skills of small blocks.
  const total = (campo: 'totalItems' | 'dominados' | 'sumaPeso') => suma(bloques.map((uno) => uno[campo]));
  const totalItems = total('totalItems');
  const dominados = total('dominados');
  return {
    totalItems,
    dominados,
    dominio: media(total('sumaPeso'), totalItems),
    dominado: media(100 * dominados, totalItems),
  };
}

/** How many of the five chevrons a block's percentage fills. */
export const nivelDePorcentaje = (porcentaje: number) => Math.round((porcentaje * 5) / 100);

/**
 * Red is not used here: anything below 40 is grey.
 */
export const colorDominio = (dominio: number) =>
  semaforoColor(dominio >= 80 ? 'verde' : dominio >= 40 ? 'ambar' : 'gris');
