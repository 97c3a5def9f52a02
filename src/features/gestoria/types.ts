import type { DocumentoLeido } from '@/features/identity-scan';
import type { Queued } from '@/shared/offline/queueConfig';

import type { PasoCaptura, Rol, TipoDocumentoTramite } from './rules/pasos';

export type { PasoCaptura, Rol, TipoDocumentoTramite };

/** Only the chip steps end as "fallido". */
export type EstadoPaso = 'pendiente' | 'hecho' | 'saltado' | 'fallido';

export interface ParteTramite {
  personaId?: number;
  /** The full name of a person that was picked, the first name of one whose chip was read. */
  nombre?: string;
  apellidos?: string;
  dni?: string;
  telefono?: string;
  datosChip?: Omit<DocumentoLeido, 'fotoBase64' | 'fotoMimeType'>;
}

export interface EleccionParte {
  personaId: number;
  nombre: string;
  dni: string | null;
  telefono: string | null;
  /** Their identity document is on file: no photo of it is needed. */
  tieneDni: boolean;
}

export interface PaginaCapturada {
  /** The scanner's address until `guardarPaginas`; in a draft, a name within the app's documents folder. */
  uri: string;
  name: string;
  type: 'image/jpeg';
}

export interface DocumentoTramite {
  tipo: TipoDocumentoTramite;
  paginas: PaginaCapturada[];
  subido: boolean;
}

export interface DatosVehiculo {
  matricula?: string;
  /** Make and model. */
  marca?: string;
  bastidor?: string;
  kilometros?: number;
  precio?: number;
}

export interface ContactoDuplicado {
  nombre_completo: string | null;
  dni_nie: string | null;
}

/** What a draft holds besides its documents. */
export interface DatosTramite extends DatosVehiculo {
  comprador: ParteTramite;
  vendedor: ParteTramite;
  notas?: string;
}

export interface EstadoGuardado {
  estado: 'borrador' | 'guardando' | 'error' | 'confirmar_duplicados';
  intentos: number;
  ultimoError?: string;
  errorEsRed?: boolean;
  tramiteIdCreado?: number;
  gestionIdCreada?: number | null;
  duplicados?: ContactoDuplicado[];
  parteDuplicada?: Rol;
  /** A creation has gone out, and what became of it is not known yet. */
  creacionEnCurso?: boolean;
  /** An update of the parties has gone out unanswered: the platform may hold others than those of `enviado`. */
  partesEnCurso?: boolean;
  /** What the platform has taken so far. */
  enviado?: DatosTramite;
}

/** A draft is the device's, whoever is signed in. Its owner is only that of its save: whoever asked for it last. */
export interface BorradorTramite extends DatosTramite, Queued {
  clave: string;
  /** The procedure whose pending steps it completes; null for a new one. */
  tramiteId: number | null;
  orden: PasoCaptura[];
  /** An index in `orden`, whose length stands for the summary. */
  pasoActual: number;
  estados: Record<PasoCaptura, EstadoPaso>;
  documentos: DocumentoTramite[];
  contratoAccion: 'escaneado' | 'firma_whatsapp' | null;
  firmaRoles: Rol[];
  guardado: EstadoGuardado;
  actualizadoEn: number;
}

/** Something that was entered and that no request has carried, in words. */
export interface DatoNoGuardado {
  etiqueta: string;
  valor: string;
}

export interface ResultadoGuardado {
  tramiteId: number;
  /** Only when the contract is to be signed through links. */
  firmaRoles?: Rol[];
  gestionId: number | null;
  /** Null when the platform did not say. */
  pasosPendientes: string[] | null;
  checklist: unknown;
  noGuardado: DatoNoGuardado[];
}
