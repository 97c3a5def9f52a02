/*
 * Replays sequences of camera events through the reducer and checks the text on screen and whether
 * signing is suggested. Each failure is a pair, a face detected and then no match, so the lists
 * build up from two to four failures in a row. A last test covers the count of recognisable
 * people.
 */
import {
  contarPoolFacial,
  debeSugerirFirma,
  ESTADO_CAMARA_INICIAL,
  type EventoCamara,
  reducirEstadoCamara,
  textoEstadoCamara,
} from './camara';

const FALLO: EventoCamara[] = ['cara_detectada', 'sin_match'];
const DOS = [...FALLO, ...FALLO];
const TRES = [...DOS, ...FALLO];

it.each<[string, EventoCamara[], string, boolean]>([
  ['two strangers', DOS, 'No te reconozco', false],
  ['three', TRES, 'No te reconozco', true],
  ['three and a face being compared', [...TRES, 'cara_detectada'], 'Analizando…', false],
  ['four', [...TRES, ...FALLO], 'No te reconozco', true],
  ['three and a match', [...TRES, 'match_ok'], 'Ponte frente a la cámara', false],
  ['three with a match between', [...DOS, 'match_ok', ...FALLO], 'No te reconozco', false],
  ['three with an empty shot between', [...DOS, 'sin_cara', ...FALLO], 'No te reconozco', false],
])('after %s: the text, and whether signing is suggested', (_caso, eventos, texto, sugiere) => {
  const estado = eventos.reduce(reducirEstadoCamara, ESTADO_CAMARA_INICIAL);
  expect([textoEstadoCamara(estado, true), debeSugerirFirma(estado)]).toEqual([texto, sugiere]);
  // Until there are faces to compare with, the preparation text wins in every phase.
  expect(textoEstadoCamara(estado, false)).toBe('Preparando reconocimiento…');
});

it('counts a person in two courses once, and nobody without a face', () => {
  // The index serves as inscripcionId: rows 0 and 1 are both person 1, and row 3 has no face,
  // which leaves persons 1 and 2.
  const filas = [1, 1, 2, 3].map((personaId, inscripcionId) => ({ inscripcionId, personaId }));
  expect(contarPoolFacial(filas, (id) => id < 3)).toBe(2);
});
