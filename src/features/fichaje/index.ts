export { contarPoolFacial } from './rules/camara';
export { crearEvento } from './rules/evento';
export { esTokenRechazado, fetchJornada, postConsentimiento } from './services/kiosko';
export { clearKioskoToken, getKioskoToken, saveKioskoToken } from './services/tokenKiosko';
export type {
  AlumnoDelDia,
  DecisionConsentimiento,
  Desenlace,
  DetalleFichaje,
  JornadaCurso,
  JornadaKiosko,
  TipoFichaje,
} from './types';
