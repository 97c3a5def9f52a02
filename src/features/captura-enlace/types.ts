type TipoPersona = 'fisica' | 'juridica';

/**
 * What one capture gathers and finally hands in. Absent, null and blank mean the same. Fields that the office's
 * proposal brings beyond these travel with the rest.
 */
export interface DatosCaptura {
  tipo_persona: TipoPersona;
  nif?: string | null;
  nombre?: string | null;
  apellido1?: string | null;
  apellido2?: string | null;
  /** Year, month and day joined by hyphens, as `fecha_caducidad`. */
  nacimiento?: string | null;
  sexo?: string | null;
  nacionalidad?: string | null;
  fecha_caducidad?: string | null;
  /** The whole address in one line, or its four parts. */
  domicilio_linea?: string | null;
  calle?: string | null;
  numero?: string | null;
  piso?: string | null;
  puerta?: string | null;
  cp?: string | null;
  municipio?: string | null;
  provincia?: string | null;
  razon_social?: string | null;
  cif?: string | null;
  rep_nombre?: string | null;
  rep_apellido1?: string | null;
  rep_dni?: string | null;
  telefono?: string | null;
  email?: string | null;
}

export type CampoCaptura = keyof DatosCaptura;

/** What an office proposes or the server reads: any of the fields, and others. */
export type Propuesta = Record<string, unknown>;

export type Cara = 'anverso' | 'reverso';

/** How the data were obtained: from the chip, read by the server in photos, or typed. */
export type Garantia = 'chip' | 'ia' | 'tecleado';

export interface ContextoCaptura {
  /** Empty when the office does not know it. */
  nombre_pila: string;
  oficina: string;
  /** Follows "necesita tus datos para". */
  finalidad: string;
  tipo_persona: TipoPersona;
  propuesta?: Propuesta | null;
  /** The faces of the document that the office holds already. */
  fotos: Record<Cara, boolean>;
  /** How far the capture got the last time. */
  paso?: string | null;
  consentimiento: {
    aceptado: boolean;
    /** Goes back with the yes just as it came. */
    version?: string | number;
    corto: string;
    completo: string;
    aceptacion: string;
  };
}

export interface RespuestaFoto {
  propuesta?: Propuesta | null;
  calidad?: { ok: boolean; aviso?: string | null } | null;
}

export interface AvisoCaptura {
  tipo: 'ok' | 'info' | 'error';
  texto: string;
}
