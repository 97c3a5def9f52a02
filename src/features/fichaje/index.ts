export { aplanarAlumnos } from './rules/marcas';
export { nombreDePila } from './rules/textos';
export { crearEvento } from './rules/evento';
export { esTokenRechazado, fetchJornada, postConsentimiento } from './services/kiosko';
export { clearKioskoToken, saveKioskoToken } from './services/tokenKiosko';
export type {
  AlumnoDelDia,
  DecisionConsentimiento,
  DetalleFichaje,
  JornadaCurso,
  JornadaKiosko,
  TipoFichaje,
} from './types';

// What both clocks draw.
export { CamaraDelDia } from './components/camara/CamaraDelDia';
export { FichajeOverlay } from './components/FichajeOverlay';
export { FirmaModal } from './components/FirmaModal';
export { AlumnosLista } from './components/lista/AlumnosLista';
export { AlumnosListaModal } from './components/lista/AlumnosListaModal';
export { useFichar } from './hooks/useFichar';
export { textoHanFichado, textoPendientes } from './rules/recuento';
export { type ContenidoOverlay, resultadoFichado } from './rules/resultado';
export { useFichajeSync } from './hooks/useFichajeSync';
export { useJornadaKiosko } from './hooks/useJornadaKiosko';
export { useMarcas } from './hooks/useMarcas';
export { colaKiosko } from './jobs/colaKiosko';
