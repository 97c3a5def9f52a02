import type { Area } from '../../area';
import { contactos } from '../contactos';
import { firmas } from './firmas';
import { matriculas } from './matriculas';
import { type Altas, nuevaMatricula } from './modelo';
import { personas } from './personas';

/** People, their enrolments and the signing of these. Lucía (12345678Z) is enrolled for the B at Faro Centro. */
export const alta = ((on, { now, of }) => {
  const fichero = of(contactos);
  const lucia = fichero.contactos.find(({ dni_nie }) => dni_nie === '12345678Z')!;
  const altas: Altas = { fichero, personas: [], matriculas: [nuevaMatricula(900, lucia, 1)] };
  personas(on, altas);
  matriculas(on, altas);
  firmas(on, altas, now);
  return altas;
}) satisfies Area;
