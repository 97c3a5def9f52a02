/*
 * Turns what the camera reports into a phase, a text and a hint to sign instead. Events go one by
 * one through the reducer, whose state carries the run of failures, and the other functions only
 * read that state. The pool count is separate and depends on the faces alone.
 */
import type { AlumnoFichaje } from '../types';

export interface EstadoCamara {
  fase: 'buscando' | 'analizando' | 'sin_match';
  /** Shots in a row whose face was nobody's. */
  fallosSeguidos: number;
}

export type EventoCamara = 'sin_cara' | 'cara_detectada' | 'match_ok' | 'sin_match';

export const ESTADO_CAMARA_INICIAL: EstadoCamara = { fase: 'buscando', fallosSeguidos: 0 };

const FALLOS_PARA_SUGERIR_FIRMA = 3;

export function reducirEstadoCamara({ fallosSeguidos }: EstadoCamara, evento: EventoCamara): EstadoCamara {
  // The run is kept while a face is compared, since each new failure passes through here; a reset
  // would hold the count at 1.
  if (evento === 'cara_detectada') return { fase: 'analizando', fallosSeguidos };
  if (evento === 'sin_match') return { fase: 'sin_match', fallosSeguidos: fallosSeguidos + 1 };
  // An empty shot or a match ends the run, so failures 1, 2, a match and 1 more count as 1.
  return ESTADO_CAMARA_INICIAL;
}

/**
 * The phase is checked too, so the hint goes away while the next face is being analysed.
 */
export const debeSugerirFirma = ({ fase, fallosSeguidos }: EstadoCamara) =>
  fase === 'sin_match' && fallosSeguidos >= FALLOS_PARA_SUGERIR_FIRMA;

const TEXTOS = {
  buscando: 'Ponte frente a la cámara',
  analizando: 'Analizando…',
  sin_match: 'No te reconozco',
};

export const textoEstadoCamara = ({ fase }: EstadoCamara, hayCaras: boolean) =>
  hayCaras ? TEXTOS[fase] : 'Preparando reconocimiento…';

/** How many people can be recognised: somebody in two courses is one. */
export const contarPoolFacial = (
  alumnos: Pick<AlumnoFichaje, 'inscripcionId' | 'personaId'>[],
  getEmbedding: (inscripcionId: number) => unknown,
) => new Set(alumnos.filter((uno) => getEmbedding(uno.inscripcionId)).map((uno) => uno.personaId)).size;
