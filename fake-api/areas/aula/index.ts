import type { Area } from '../../area';
import { diaDe } from '../../madrid';
import { acceso } from './acceso';
import { type DemoAlumno, alumnos } from './alumnos';
import { aprende } from './aprende';
import { Aula } from './aula';
import { evaluacion } from './evaluacion';
import { flashcards } from './flashcards';
import { gamificacion } from './gamificacion';
import { tests } from './tests';

interface AulaData {
  /** By the id of their account. */
  alumnos: Map<number, DemoAlumno>;
  /** Refuses every student token given out so far. */
  caducarTokens: () => void;
}

/** What students learn with. */
export const aula: Area<AulaData> = (on, context) => {
  const area = new Aula(on, context, alumnos(diaDe(context.now())));
  for (const resource of [acceso, aprende, tests, evaluacion, flashcards, gamificacion]) resource(area);
  return { alumnos: area.alumnos, caducarTokens: () => area.tokens.clear() };
};
