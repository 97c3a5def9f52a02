export {
  DNI_REGEX,
  NIE_REGEX,
  validateDniLetter,
  validateDocumento,
  validateNie,
} from './rules/numeroDocumento';
export type { DocumentoLeido, OrigenDocumento, ResultadoEscaneo, TipoDocumento } from './types';
