/*
 * Talks to the platform about procedures: creating, reading and updating them, uploading pages and
 * sending links. Schemas at the top decide which gaps in an answer are tolerated and which make it
 * fail, and the exported types derive from them. Two expected refusals get their own outcome: a
 * doubtful contact becomes a typed error, and an unsupported update becomes false. Other failures
 * reach the caller as they are.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { subir } from '@/shared/api/subir';

import type { cuerpoCreacion, cuerpoPartes } from '../rules/cuerpos';
import { ROLES } from '../rules/pasos';
import type { ContactoDuplicado, PaginaCapturada, Rol, TipoDocumentoTramite } from '../types';
import { archivoDe } from './paginas';

const texto = read.textOrNull;

/**
 * Shared by the answers to creating and to reading a procedure.
 */
const expediente = { pasos_pendientes: read.rows(read.text), checklist: v.optional(v.unknown(), null) };

/**
 * The later `pasos_pendientes` replaces the spread one, so the order of the keys matters. An
 * unreadable list becomes null here, which stays distinct from an empty list, where nothing is
 * pending.
 */
const Creado = v.object({
  ...expediente,
  tramite_id: read.id,
  gestion_id: read.idOrNull,
  // Nothing but a missing id may fail this answer: the procedure exists.
  pasos_pendientes: read.orNull(v.nonNullish(expediente.pasos_pendientes)),
});

/**
 * An unknown party becomes undefined, so the question can still be asked without saying whom it
 * concerns.
 */
const Duda = v.object({
  requiere_confirmacion: read.flag,
  duplicados: read.rowsOrNone(v.object({ nombre_completo: texto, dni_nie: texto })),
  parte: read.or(v.picklist(ROLES), undefined),
});

const Parte = v.object({
  /** "adquirente" is the buyer, any other the seller. */
  rol: texto,
  razon_social: texto,
  nombre: texto,
  apellido1: texto,
  apellido2: texto,
  nif: texto,
  calle: texto,
  numero: texto,
  piso: texto,
  puerta: texto,
  cp: texto,
  municipio: texto,
  provincia: texto,
  telefono: texto,
});

const Detalle = v.object({
  ...expediente,
  tramite: read.objectOrEmpty({
    matricula: texto,
    marca_nombre: texto,
    modelo_nombre: texto,
    bastidor: texto,
    kilometros: read.numberOrNull,
    precio: read.numberOrNull,
    contrato_en_papel: read.flag,
  }),
  partes: read.rowsOrNone(Parte),
  pendientes_oficina: read.rowsOrNone(v.object({ key: read.textOr(''), etiqueta: read.text })),
});

const Lectura = read.objectOrEmpty({
  es_documento: read.flag,
  marca: texto,
  modelo: texto,
  bastidor: texto,
  matricula: texto,
});

const Enlace = read.objectOrEmpty({ ok: read.flagOrNull, warning: texto });

export type DetalleTramite = v.InferOutput<typeof Detalle>;
export type ParteDetalle = DetalleTramite['partes'][number];
export type PendienteOficina = DetalleTramite['pendientes_oficina'][number];
export type RespuestaEnlace = v.InferOutput<typeof Enlace>;
/**
 * These use the platform's words for the parties, unlike `Rol`.
 */
export type DocFirma = 'contrato' | 'mandato-adquirente' | 'mandato-transmisor';

/** A party resembles contacts that exist, and the platform wants the user's decision. */
export class TramiteDuplicadoError extends Error {
  constructor(
    readonly duplicados: ContactoDuplicado[],
    readonly parte: Rol | undefined,
  ) {
    super('Contacto dudoso: requiere confirmación');
    // Subclasses otherwise inherit the name "Error".
    this.name = 'TramiteDuplicadoError';
  }
}

/** The platform knows no key against duplicates here: every call creates a procedure and its billing record. */
export async function crearTramite(cuerpo: ReturnType<typeof cuerpoCreacion>) {
  try {
    return await api.post(Creado, '/mobile/gestoria/tramites', cuerpo);
  } catch (error) {
    // A 409 counts as a doubt just when its body asks for confirmation; any other 409 is rethrown
    // unchanged, like a 500.
    const duda = isApiError(error) && error.status === 409 ? v.parse(Duda, error.body) : null;
    throw duda?.requiere_confirmacion ? new TramiteDuplicadoError(duda.duplicados, duda.parte) : error;
  }
}

export const fetchTramiteDetalle = (id: number) => api.get(Detalle, path`/mobile/gestoria/tramites/${id}`);

/** False when the platform offers no update of the parties. */
export async function actualizarPartesTramite(id: number, cuerpo: ReturnType<typeof cuerpoPartes>) {
  try {
    await api.patch(path`/mobile/gestoria/tramites/${id}`, cuerpo);
    return true;
  } catch (error) {
    // A failed session is rethrown even with one of these statuses, so it is not mistaken for a
    // missing update. An error without a status counts as 0 and is rethrown too.
    if (isApiError(error) && !error.sessionFailed && [404, 405].includes(error.status ?? 0)) return false;
    throw error;
  }
}

export async function subirDocumentoTramite(id: number, tipo: TipoDocumentoTramite, pagina: PaginaCapturada) {
  // The page's address is looked up right before sending, since a draft keeps a name within the
  // documents folder. If the copy is gone, `ArchivoPerdido` is thrown and no request goes out.
  await subir(path`/mobile/gestoria/tramites/${id}/documentos`, { tipo, file: await archivoDe(pagina) });
}

/** Has the platform read the pages of a draft's vehicle papers. */
export const leerVehiculo = async (paginas: PaginaCapturada[]) =>
  subir(Lectura, '/mobile/gestoria/leer-vehiculo', { file: await Promise.all(paginas.map(archivoDe)) });

/** The platform sends the link itself, by WhatsApp. */
export const enviarEnlaceTramite = (
  id: number,
  accion: 'autorrelleno' | 'firma_legal',
  rol: Rol,
  doc?: DocFirma,
) =>
  api.post(Enlace, path`/mobile/gestoria/tramites/${id}/enlaces`, {
    accion,
    rol: rol === 'comprador' ? 'adquirente' : 'transmisor',
    ...(doc && { doc }),
  });
