import type { Centro } from '@/features/contactos';

interface DecisionCentro {
  /** The centre to take without asking. */
  salto: Centro | null;
  /** The centre in use, when it is one of several. */
  propuesto: Centro | null;
  lista: Centro[];
}

export function decidirCentro(centros: Centro[] | undefined, enUso?: number | null): DecisionCentro {
  const lista = centros ?? [];
  if (lista.length < 2) return { salto: lista[0] ?? null, propuesto: null, lista };
  const propuesto = lista.find(({ id_centro }) => id_centro === enUso) ?? null;
  const otros = lista.filter((centro) => centro !== propuesto);
  return { salto: null, propuesto, lista: propuesto ? [propuesto, ...otros] : otros };
}
