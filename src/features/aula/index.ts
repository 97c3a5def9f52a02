export {
  invalidarAprende,
  useAprende,
  useAulaAcceso,
  useOnboarding,
  usePreparacion,
  useReintentar,
  useSaveOnboarding,
} from './queries';
export { Mascota } from './components/Mascota';
export { useRefrescarAlVolver } from './hooks/useRefrescarAlVolver';
export { aulaImageUri } from './rules/direcciones';
export { rutaTema } from './rules/rutas';
export type { AccesoAula, CategoriaAula } from './services/acceso';
export {
  cerrarRepaso,
  entregarNota,
  entregarTest,
  enviarPendientes,
  faltaDeRepaso,
} from './services/pendientes';
export { releerTrasTest } from './services/releerTrasTest';
export type { RespuestasOnboarding } from './services/onboarding';
export type { AprendePortada, EntradaPracticar } from './services/aprende';
export {
  type CorreccionTestPublico,
  finalizarPublicTest,
  getPublicTest,
  responderPublicTest,
  type TestPublico,
} from './services/evaluacion';
export { getFlashcardSession, type ResumenFlashcards, type SesionFlashcards } from './services/flashcards';
export { type ConToken, conToken, tokenVigente } from './services/studentToken';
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
