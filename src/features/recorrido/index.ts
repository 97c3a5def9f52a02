export { useRecorridoSync } from './hooks/useRecorridoSync';
export {
  finalizarCaptura,
  grabacionActivaDe,
  hayPermisoGps,
  iniciarCaptura,
  recorridoEnElTelefono,
  solicitarCierreRecorrido,
  soportaBackground,
} from './services/captura';
export { getInicioEstado, type InicioClase, postInicioClase } from './services/inicio';
export {
  compartirActivado,
  deletePresencia,
  guardarCompartir,
  postPresencia,
  type PresenciaPing,
} from './services/presencia';
export { fetchRecorridoMapa, getRecorridoClase, type Recorrido } from './services/recorrido';
export { useRecorridoStore } from './store';
