export {
  aulaKeys,
  invalidarAprende,
  renovarAcceso,
  tokenVigente,
  useAprende,
  useAulaAcceso,
  useOnboarding,
  usePreparacion,
  useReintentar,
  useSaveOnboarding,
} from './queries';
export { useRefrescarAlVolver } from './hooks/useRefrescarAlVolver';
export { aulaImageUri } from './rules/direcciones';
export type { AccesoAula, CategoriaAula } from './services/acceso';
export type { AprendePortada, CursoPortada, EntradaPracticar } from './services/aprende';
export {
  type CorreccionTestPublico,
  finalizarPublicTest,
  getPublicTest,
  responderPublicTest,
  type TestPublico,
} from './services/evaluacion';
export {
  type EntregaTest,
  finalizarTest,
  getPreguntasTest,
  getTemas,
  type PreguntaTest,
  type ResultadoTest,
  type TemasCategoria,
} from './services/tests';
export { AZUL_AULA, VERDE_AULA } from './colores';
