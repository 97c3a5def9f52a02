export type TipoDocumento = 'DNI' | 'NIE' | 'PASAPORTE';

/** How a document was read. It is stored with the identity. */
export type OrigenDocumento = 'nfc' | 'ocr' | 'manual' | 'qr_midni';

/** An identity document as any of the readers hands it over. What a reader did not find is absent. */
export interface DocumentoLeido {
  tipo: TipoDocumento;
  numero: string;
  /** Empty when the reader found none, and so is `apellido1`. */
  nombre: string;
  apellido1: string;
  apellido2?: string;
  /** Year, month and day joined by hyphens; as the server writes it when the server read the document. */
  fechaNacimiento?: string;
  fechaCaducidad?: string;
  sexo?: 'M' | 'F';
  nacionalidad?: string;
  direccion?: string;
  localidad?: string;
  provincia?: string;
  codigoPostal?: string;
  /** A file of the holder's photo, or of the photographed document. It belongs to whoever receives the record. */
  fotoUri?: string;
  /** The holder's photo, without a "data:" prefix. */
  fotoBase64?: string;
  fotoMimeType?: 'image/jpeg' | 'image/jp2';
  /** Asked for by the screens that need them; no reader gives them. */
  telefono?: string;
  email?: string;
}

/** What a reader hands to the screen that opened it. */
export interface ResultadoEscaneo {
  success: boolean;
  /** Present on success. */
  data?: DocumentoLeido;
  /** For the user; present on failure. */
  error?: string;
  origen: OrigenDocumento;
}

export type CaraDocumento = 'anverso' | 'reverso';

/** What the server made of a digital-ID QR. */
export interface VerificacionMidni {
  success: boolean;
  /** The server proved the signature. */
  verificado: boolean;
  /** The server's reason code. */
  motivo: string | null;
  /** How much the holder shares, as the server names it. */
  nivel?: string;
  data?: DocumentoLeido;
  error?: string;
}

/** The platform's answer to a document that was handed in. */
export interface ResultadoIdentidadScan {
  success: boolean;
  /** A new identity was stored; else one of that number was updated. */
  es_nuevo: boolean;
  error?: string | null;
  /** The records of the people who carry that number. */
  vinculaciones?: {
    trabajador_ids?: number[];
    contacto_id?: number | null;
    alumno_id?: number | null;
    contacto?: {
      id_contacto: number;
      nombre_completo: string;
      telefono: string | null;
      email: string | null;
    } | null;
  } | null;
}
