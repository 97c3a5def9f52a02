export {
  detectDocumentoTipo,
  DNI_REGEX,
  NIE_REGEX,
  normalizeDocumento,
  validateDniLetter,
  validateDocumento,
  validateNie,
} from './rules/numeroDocumento';
export {
  extractDocumentoFoto,
  fetchIdentidad,
  geocodeCodigoPostal,
  submitIdentidad,
  uploadIdentidadDocumento,
  verifyMidniQr,
} from './services/documentService';
export { type CarasDocumento, escanearDocumento } from './services/escanearDocumento';
export type {
  CaraDocumento,
  DocumentoLeido,
  OrigenDocumento,
  ResultadoEscaneo,
  ResultadoIdentidadScan,
  TipoDocumento,
} from './types';
