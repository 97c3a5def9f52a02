import type { PreparacionAula } from '@/features/aula/base';
import { numero } from '@/shared/format/numero';
import { signal } from '@/shared/ui/theme/tokens';

export type BloquePreparacion = PreparacionAula['bloques'][number];

interface Semaforo {
  color: string;
  label: string;
}

const GRIS: Semaforo = { color: '#cbd5e1', label: 'Sin datos' };

const SEMAFOROS = new Map<string, Semaforo>([
  ['gris', GRIS],
  ['rojo', { color: signal.bad, label: 'Flojo' }],
  ['ambar', { color: signal.fair, label: 'En progreso' }],
  ['verde', { color: signal.good, label: 'Preparado' }],
]);

export const semaforoDe = (valor: string) => SEMAFOROS.get(valor) ?? GRIS;

/** How ready the student is, from 0 to 1: right answers by block, weighed by the block's share of the exam. */
export function nivelPreparacion(bloques: BloquePreparacion[]): number | null {
  const peso = bloques.reduce((suma, bloque) => suma + (bloque.distribucionExamenPct || 0), 0);
  if (!(peso > 0)) return null;
  // Whole numbers until the last step: a score of exactly 7 must not come out as 6.999.
  const aciertos = bloques.reduce(
    (suma, bloque) => suma + (bloque.pctAciertos ?? 0) * (bloque.distribucionExamenPct || 0),
    0,
  );
  return Math.min(1, Math.max(0, aciertos / peso / 100));
}

/** The score out of 10 with its colour, which follows the score before it is rounded. */
export function notaDe({ bloques, totalTestsCompletados }: PreparacionAula) {
  const nivel = totalTestsCompletados > 0 ? nivelPreparacion(bloques) : null;
  if (nivel === null) return { nota: '—', color: '#94a3b8', probabilidad: null };
  // A half goes up, also where the binary fraction falls just short of it.
  const porciento = Math.round(nivel * 100 + 1e-9);
  return {
    nota: numero(porciento / 10, 1),
    color: nivel >= 0.7 ? signal.good : nivel >= 0.5 ? signal.fair : signal.bad,
    probabilidad: `≈ ${porciento}% preparado para aprobar`,
  };
}

/** The block with the lowest share of right answers, the first of equals; null when nothing is known of any. */
export const masFlojo = (bloques: BloquePreparacion[]) =>
  bloques.reduce<BloquePreparacion | null>(
    (flojo, bloque) =>
      bloque.pctAciertos !== null && (flojo === null || bloque.pctAciertos < flojo.pctAciertos!)
        ? bloque
        : flojo,
    null,
  );

export const pct = (valor: number | null | undefined) => (valor == null ? '—' : `${Math.round(valor)}%`);

const LINEAS = new Map([
  ['fecha_examen', 'Tienes fecha de examen 📅 · ajústala en tu plan'],
  ['cuanto_antes', 'A tope 🔥 ritmo intensivo'],
  ['dos_meses', 'Objetivo: aprobar en 1-2 meses'],
]);

/** What the plan says of the goal given in the onboarding. */
export const lineaObjetivo = (objetivoTipo: string) => LINEAS.get(objetivoTipo) ?? 'A tu ritmo, sin prisa 🐢';
