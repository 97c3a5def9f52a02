export { useCentrosPerfil } from './hooks/useCentrosPerfil';
export { useContactosSync } from './jobs/cola';
export { guardarContacto } from './jobs/guardarContacto';
export { invalidarContactos, MINIMO_BUSQUEDA, useCentros, useContactos } from './queries';
export { refrescarDocumentos, refrescarFicha } from './queriesFicha';
export { nombreCentro } from './rules/centros';
export { textoSexo } from './rules/ficha/datos';
export { PERSONA_SIN_GUARDAR } from './rules/personaSinGuardar';
export { type DatosBusqueda, prefillDesdeBusqueda } from './rules/prefillDesdeBusqueda';
export { sinVacios } from './rules/sinVacios';
export { tipoDocumento } from './rules/tipoDocumento';
export type { ContactoBusqueda } from './services/busqueda';
export { type Centro, getCentros } from './services/centros';
export {
  type ContactoNuevo,
  type FichaContacto,
  getContactoById,
  patchContacto,
  type RespuestaDuplicado,
} from './services/contactos';
export { type AdjuntoContacto, getContactoAdjuntos, uploadFoto } from './services/documentos';
