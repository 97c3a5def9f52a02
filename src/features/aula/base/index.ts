export {
  invalidarAcceso,
  invalidarAprende,
  useAprende,
  useArticulo,
  useAulaAcceso,
  useCurso,
  useMarcarAprendido,
  useOnboarding,
  usePrecargarCursos,
  usePreparacion,
  useReintentar,
  useSaveOnboarding,
  useTeoria,
} from './queries';
export { Mascota } from './components/Mascota';
export { Tarjeta } from './components/Tarjeta';
export { aprendeVideoUri, aulaImageUri } from './rules/direcciones';
export { rutaCurso, rutaTema } from './rules/rutas';
export type { AccesoAula, CategoriaAula } from './services/acceso';
export {
  cerrarRepaso,
  entregarNota,
  entregarTest,
  enviarPendientes,
  faltaDeRepaso,
  seguirRepaso,
  seguirTest,
} from './jobs/pendientes';
export { releerTrasTest } from './jobs/releerTrasTest';
export type { RespuestasOnboarding } from './services/onboarding';
export {
  type AprendePortada,
  type CursoAprende,
  type CursoPortada,
  type EntradaPracticar,
  type PiezaTema,
  type TemaCurso,
} from './services/aprende';
export {
  abrirEvaluacion,
  type CorreccionTestPublico,
  finalizarPublicTest,
  getPublicTest,
  responderPublicTest,
  type TestPublico,
} from './services/evaluacion';
export { getFlashcardSession, type ResumenFlashcards, type SesionFlashcards } from './services/flashcards';
export { type ConToken, conToken, tokenVigente } from './jobs/studentToken';
export type { PreparacionAula } from './services/preparacion';
export {
  type EntregaTest,
  getPreguntasTest,
  getTemas,
  type PreguntaTest,
  type ResultadoTest,
  type TemasCategoria,
} from './services/tests';
export { AZUL_AULA, VERDE_AULA } from './colores';
export { useAccesoCierto } from './hooks/useAccesoCierto';
export { type Consulta, useContenido } from './hooks/useContenido';
export { aulaTemaIdDe } from './rules/aulaTemaIdDe';
export { resolveAlumnoGating } from './rules/resolveAlumnoGating';
