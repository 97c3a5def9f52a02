import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { subir } from '@/shared/api/subir';
import { juntar } from '@/shared/format/texto';
import { files } from '@/shared/native-safe/files';

import { documentoDeFoto, documentoDeMidni, falloMidni } from '../rules/lecturaServidor';
import { normalizeDocumento } from '../rules/numeroDocumento';
import type {
  CaraDocumento,
  DocumentoLeido,
  OrigenDocumento,
  ResultadoIdentidadScan,
  TipoDocumento,
  VerificacionMidni,
} from '../types';

const Campos = read.orNull(v.record(v.string(), v.unknown()));

const Registro = read.objectOrEmpty({
  success: read.flag,
  es_nuevo: read.flag,
  error: read.textOrNull,
  vinculaciones: read.orNull(
    v.object({
      trabajador_ids: read.rowsOrNone(read.id),
      contacto_id: read.idOrNull,
      alumno_id: read.idOrNull,
      contacto: read.orNull(
        v.object({
          id_contacto: read.id,
          nombre_completo: read.textOr(''),
          telefono: read.textOrNull,
          email: read.textOrNull,
        }),
      ),
    }),
  ),
});

const Midni = read.objectOrEmpty({
  documento: Campos,
  verificado: read.onlyTrue,
  motivo: read.textOrNull,
  nivel: read.or(read.text, undefined),
  error: read.textOrNull,
});

const Identidad = v.object({
  id: read.id,
  documento_tipo: read.textOrNull,
  documento_numero: read.textOr(''),
  nombre: read.textOrNull,
  apellido1: read.textOrNull,
  apellido2: read.textOrNull,
  direccion: read.textOrNull,
  sexo: read.textOrNull,
  origen: read.textOrNull,
  foto_base64: read.textOrNull,
  created_at: read.orNull(read.moment),
});

const ListaIdentidades = v.object({ identidades: read.rows(Identidad), total: read.numberOrNull });
const Extraccion = read.objectOrEmpty({ extracted: Campos });
const Geocodigo = v.object({ codigoPostal: read.textOrNull });

/** A stored identity, as the platform lists it. */
export type IdentidadDocumento = v.InferOutput<typeof Identidad>;

const lineaDireccion = ({ direccion, localidad, provincia }: Partial<DocumentoLeido>) =>
  juntar(', ', direccion, localidad, provincia);

/** Stores a read document as an identity: a new one, or the one that has its number already. */
export async function submitIdentidad(
  leido: DocumentoLeido,
  origen: OrigenDocumento,
): Promise<ResultadoIdentidadScan> {
  return api.post(Registro, '/mobile/identidad/scan', {
    origen,
    documento: {
      tipo: leido.tipo,
      numero: normalizeDocumento(leido.numero),
      // The office sees by these words that the name is still to be completed.
      nombre: leido.nombre?.trim() || 'PENDIENTE',
      apellido1: leido.apellido1?.trim() || 'PROCESAR',
      apellido2: leido.apellido2?.trim() || undefined,
      fecha_nacimiento: leido.fechaNacimiento || undefined,
      sexo: leido.sexo,
      nacionalidad: leido.nacionalidad || undefined,
      direccion: lineaDireccion(leido) || undefined,
      fecha_caducidad: leido.fechaCaducidad || undefined,
      foto_base64: leido.fotoBase64 || undefined,
    },
  });
}

async function guardarFoto(base64: string | undefined) {
  if (!base64) return {};
  try {
    return { fotoUri: await files.writeBase64('cache', `midni_photo_${Date.now()}.jpg`, base64) };
  } catch {
    return {};
  }
}

const sinVerificar = (respuesta: Record<string, unknown>): VerificacionMidni => ({
  success: false,
  verificado: false,
  ...falloMidni(respuesta),
});

/** Has the server find a digital-ID QR in a photo, decode it and prove its signature. Never fails: see `error`. */
export async function verifyMidniQr(imagenBase64: string): Promise<VerificacionMidni> {
  try {
    const cuerpo = { imagen_base64: imagenBase64 };
    const { documento, ...respuesta } = await api.post(Midni, '/mobile/identidad/qr', cuerpo);
    if (!documento) return sinVerificar(respuesta);
    const { verificado, motivo, nivel } = respuesta;
    const leido = documentoDeMidni(documento);
    // A reason of its own stops the reader: another photo of the same code would say the same.
    if (!normalizeDocumento(leido.numero))
      return { success: false, verificado: false, motivo: 'sin_numero', error: 'QR no válido' };
    return {
      success: true,
      verificado,
      motivo,
      nivel,
      data: { ...leido, ...(await guardarFoto(leido.fotoBase64)) },
    };
  } catch (error) {
    return sinVerificar(isApiError(error) ? error.body : {});
  }
}

/** Has the server read the photo of a document; null when it read nothing. */
export async function extractDocumentoFoto(
  uri: string,
  cara: CaraDocumento = 'anverso',
): Promise<DocumentoLeido | null> {
  const { extracted } = await subir(Extraccion, '/identidad/extract', {
    subtipo: cara,
    file: fotoJpeg(uri, cara),
  });
  return extracted && documentoDeFoto(extracted, uri);
}

/** Stores the photo of one face with the identity of that number. */
export async function uploadIdentidadDocumento(
  numero: string,
  cara: CaraDocumento,
  uri: string,
  tipo: TipoDocumento | (string & {}) = 'DNI',
): Promise<unknown> {
  const { data } = await subir('/mobile/identidad-adjuntos', {
    documento: normalizeDocumento(numero),
    subtipo: cara,
    documento_tipo: tipo,
    file: fotoJpeg(uri, cara),
  });
  return data;
}

export async function fetchIdentidades(limit = 50, offset = 0) {
  const { identidades, total } = await api.get(ListaIdentidades, '/mobile/identidad', {
    params: { limit, offset },
  });
  return { identidades, total: total ?? offset + identidades.length };
}

export async function fetchIdentidad(numero: string): Promise<unknown> {
  return (await api.get(path`/mobile/identidad/${normalizeDocumento(numero)}`)).data;
}

/** The postcode of an address; null when it cannot be found out. */
export async function geocodeCodigoPostal(
  direccion: Pick<DocumentoLeido, 'direccion' | 'localidad' | 'provincia'>,
): Promise<string | null> {
  try {
    return (await api.post(Geocodigo, '/mobile/geocode', direccion)).codigoPostal;
  } catch {
    return null;
  }
}
