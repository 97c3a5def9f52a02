/*
 * Gives other code one entry to the identity scan. Rules, hooks, jobs, services and small
 * components are exported directly, so their modules are evaluated together with this one. The
 * larger forms, scanners and the result view go through lazyComponent instead, and their modules
 * wait for a later import(). The three chipContacto modules are exported whole: whatever they
 * export becomes public here without another edit, so their names must not clash with each other.
 */
import { lazyComponent } from '@/shared/ui/basics/lazyComponent';
import { Cargando } from '@/shared/ui/states/Cargando';

export * from './rules/chipContacto/comparacion';
export * from './rules/chipContacto/documentoChip';
export * from './rules/chipContacto/mensajes';
export { prepararFotoChip } from './jobs/prepararFotoChip';
export { enviarCaras } from './hooks/enviarCaras';
export { useEscaneoContacto } from './hooks/useEscaneoContacto';
export { useMidniQrScan } from './hooks/useMidniQrScan';
export { useNfcScan } from './hooks/useNfcScan';
export { useOcrScan } from './hooks/useOcrScan';
export { useOrigenDni } from './hooks/useOrigenDni';
export {
  esCarasNoDistinguidas,
  esDniYaEscaneado,
  MENSAJE_CARAS_NO_DISTINGUIDAS,
  type OrigenCaras,
} from './rules/carasDocumento';
export {
  completarLetra,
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
export { abrirAjustesNfc, nfcActivado, nfcSoportado } from './jobs/nfc/disponibilidad';
export { processOcr } from './jobs/processOcr';
export { type CarasDocumento, escanearDocumento } from './jobs/escanearDocumento';
export { guardarCaras } from './jobs/guardarCaras';
export { getDniEstado, uploadDni, uploadDniPar } from './services/subidaDocumentos';
export type { DocumentoLeido, OrigenDocumento, ResultadoEscaneo, ResultadoIdentidadScan } from './types';
export { Retrato } from './components/Retrato';
export { SinPermisoCamara } from './components/SinPermisoCamara';
export { CampoCan } from './components/nfc/CampoCan';
export { DibujoDni } from './components/nfc/DibujoDni';
export { DibujoTelefono } from './components/nfc/DibujoTelefono';
export { FalloChip } from './components/nfc/FalloChip';
export { Giro } from './components/nfc/Giro';
export { LeyendoChip } from './components/nfc/LeyendoChip';
export { PanelNfc } from './components/nfc/PanelNfc';
export { useTemporales } from './hooks/useTemporales';
export { reducir } from './jobs/archivosDni';
export { canValido } from './rules/canValido';
export { CONSEJO_CHIP } from './rules/consejoChip';
export { motivoRechazo } from './rules/motivoRechazo';

/**
 * The import() sits inside a function, so loading this index does not evaluate the form. A plain
 * export of the same component here would evaluate it at once and undo the delay.
 */
export const AlumnoDataForm = lazyComponent(
  () => import('./components/AlumnoDataForm'),
  'AlumnoDataForm',
  Cargando,
);
export const CameraScanner = lazyComponent(
  () => import('./components/CameraScanner'),
  'CameraScanner',
  Cargando,
);
/**
 * The one lazy export that passes no Cargando.
 */
export const CapturaDocumentosModal = lazyComponent(
  () => import('./components/CapturaDocumentosModal'),
  'CapturaDocumentosModal',
);
export const ManualForm = lazyComponent(() => import('./components/ManualForm'), 'ManualForm', Cargando);
export const MidniQrScanner = lazyComponent(
  () => import('./components/MidniQrScanner'),
  'MidniQrScanner',
  Cargando,
);
/**
 * Only the reader itself is delayed: PanelNfc, LeyendoChip and the other nfc components exported
 * above are evaluated with the index, so a heavy import added to one of them is paid by everyone
 * who imports from here.
 */
export const NfcReader = lazyComponent(() => import('./components/nfc/NfcReader'), 'NfcReader', Cargando);
export const ScanResult = lazyComponent(() => import('./components/ScanResult'), 'ScanResult', Cargando);
