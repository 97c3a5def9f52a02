export { useRecorridoSync } from './hooks/useRecorridoSync';
export {
  finalizarCaptura,
  grabacionActivaDe,
  hayPermisoGps,
  iniciarCaptura,
  recorridoEnElTelefono,
  solicitarCierreRecorrido,
  soportaBackground,
} from './jobs/captura';
export { postInicioClase } from './jobs/postInicioClase';
export { getInicioEstado, type InicioClase } from './services/inicio';
export {
  compartirActivado,
  deletePresencia,
  guardarCompartir,
  postPresencia,
  type PresenciaPing,
} from './services/presencia';
export { fetchRecorridoMapa, getRecorridoClase, type Recorrido } from './services/recorrido';
export { useRecorridoStore } from './store';
