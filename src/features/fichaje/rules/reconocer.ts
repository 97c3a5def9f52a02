import { decideMatch, type Embedding, rankCandidatos } from '@/features/asistencia';

import type { AlumnoDelDia } from '../types';

export type GetEmbedding = (inscripcionId: number) => Embedding | undefined;

/** Whoever stays in view after clocking is left alone for so long. */
const PAUSA_MS = 60_000;

/** One face, with a row for each of its courses of the day. */
export interface PersonaFichaje {
  personaId: number;
  alumnos: [AlumnoDelDia, ...AlumnoDelDia[]];
}

export interface CandidatoFichaje {
  personaId: number;
  nombre: string;
  pct: number;
  persona: PersonaFichaje;
}

/** Those who have a reference face, each with the one of their first row. */
export function personasConCara(alumnos: AlumnoDelDia[], getEmbedding: GetEmbedding) {
  const personas = new Map<number, { ref: PersonaFichaje; embedding: Embedding }>();
  for (const alumno of alumnos) {
    const { personaId, inscripcionId } = alumno;
    const embedding = getEmbedding(inscripcionId);
    if (!embedding) continue;
    const conocida = personas.get(personaId);
    if (conocida) conocida.ref.alumnos.push(alumno);
    else personas.set(personaId, { ref: { personaId, alumnos: [alumno] }, embedding });
  }
  return [...personas.values()];
}

type Reconocimiento =
  | { kind: 'ninguno' }
  | { kind: 'en_pausa' }
  | { kind: 'unico'; candidato: CandidatoFichaje }
  | { kind: 'ambiguo'; candidatos: CandidatoFichaje[] };

/**
 * Whose face it is. `entregas` holds when each person was last handed to the screen. The one lookalike that the pauses
 * leave is still asked: the face may well be that of whoever has just clocked.
 */
export function reconocer(
  cara: Embedding,
  personas: ReturnType<typeof personasConCara>,
  entregas: ReadonlyMap<number, number>,
  ahora: number,
): Reconocimiento {
  const decision = decideMatch(rankCandidatos(cara, personas));
  if (decision.kind === 'ninguno') return decision;
  const candidatos = (decision.kind === 'unico' ? [decision.mejor] : decision.candidatos)
    .map(({ ref, pct }) => ({ personaId: ref.personaId, nombre: ref.alumnos[0].nombre, pct, persona: ref }))
    .filter(({ personaId }) => ahora - (entregas.get(personaId) ?? -Infinity) >= PAUSA_MS);
  const [candidato] = candidatos;
  if (!candidato) return { kind: 'en_pausa' };
  return decision.kind === 'unico' ? { kind: 'unico', candidato } : { kind: 'ambiguo', candidatos };
}
