import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

/** Lies over the screen that opens it, and loads when it first does. */
export const DniScanner = lazyComponent(() => import('./screens/DniScanner'), 'DniScanner');

export { useCursos } from './hooks/useCursos';
export { coloresEstadoCurso } from './rules/coloresEstadoCurso';
export type { CursoFormacion } from './services/cursos';
export { fetchFotosReferencia, type FotoReferencia, getFotoUrl } from './services/fotos';
export { fetchSesionesHoy, type SesionesHoy, type SesionHoy } from './services/sesiones';

// The face engine. Its network, their runtimes and the JPEG decoder load on first use.
export { tryGenerateEmbeddingFromFace } from './jobs/caras/embedding';
export { loadModel } from './jobs/caras/modelo';
export { deduceTipoFichaje, type TipoDeducido } from './rules/deduceTipoFichaje';
export { type CandidatoRankeado, decideMatch, type Embedding, rankCandidatos } from './rules/parecido';
