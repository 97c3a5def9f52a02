export { CameraScanner } from './components/CameraScanner';
export { ManualForm } from './components/ManualForm';
export { MidniQrScanner } from './components/MidniQrScanner';
export { ScanResult } from './components/ScanResult';
export { useMidniQrScan } from './hooks/useMidniQrScan';
export { useOcrScan } from './hooks/useOcrScan';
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
