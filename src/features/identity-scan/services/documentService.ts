import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import { readAnswer } from '@/shared/api/readAnswer';
import { type ArchivoSubida, subir } from '@/shared/api/subir';
import { files } from '@/shared/native-safe/files';

import { documentoDeFoto, documentoDeMidni, falloMidni } from '../rules/lecturaServidor';
import { normalizeDocumento } from '../rules/numeroDocumento';
import type {
  CaraDocumento,
  DocumentoLeido,
  IdentidadDocumento,
  OrigenDocumento,
  ResultadoIdentidadScan,
  TipoDocumento,
  VerificacionMidni,
} from '../types';

const ListaIdentidades = v.object({
  identidades: v.array(
    v.custom<IdentidadDocumento>((row) => typeof (row as IdentidadDocumento)?.id === 'number'),
  ),
  total: v.number(),
});

const lineaDireccion = ({ direccion, localidad, provincia }: Partial<DocumentoLeido>) =>
  [direccion, localidad, provincia].filter(Boolean).join(', ');

const archivoCara = (cara: CaraDocumento, uri: string): ArchivoSubida => ({
  uri,
  name: `${cara}_${Date.now()}.jpg`,
  type: 'image/jpeg',
});

/** Stores a read document as an identity: a new one, or the one that has its number already. */
export async function submitIdentidad(
  leido: DocumentoLeido,
  origen: OrigenDocumento,
): Promise<ResultadoIdentidadScan> {
  const { data } = await api.post<ResultadoIdentidadScan | null>('/mobile/identidad/scan', {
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
  return data ?? { success: false, es_nuevo: false };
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

interface RespuestaMidni {
  documento?: Record<string, unknown>;
  verificado?: boolean;
  motivo?: string | null;
  nivel?: string;
}

/** Has the server find a digital-ID QR in a photo, decode it and prove its signature. Never fails: see `error`. */
export async function verifyMidniQr(imagenBase64: string): Promise<VerificacionMidni> {
  try {
    const cuerpo = { imagen_base64: imagenBase64 };
    const { data } = await api.post<RespuestaMidni | null>('/mobile/identidad/qr', cuerpo);
    if (!data?.documento) return sinVerificar({ ...data });
    const leido = documentoDeMidni(data.documento);
    return {
      success: true,
      verificado: data.verificado === true,
      motivo: data.motivo ?? null,
      nivel: data.nivel,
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
  const { data } = await subir<{ extracted?: Record<string, unknown> } | null>('/identidad/extract', {
    subtipo: cara,
    file: archivoCara(cara, uri),
  });
  return data?.extracted ? documentoDeFoto(data.extracted, uri) : null;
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
    file: archivoCara(cara, uri),
  });
  return data;
}

export async function fetchIdentidades(limit = 50, offset = 0) {
  const answer = await api.get('/mobile/identidad', { params: { limit, offset } });
  return readAnswer(ListaIdentidades, answer);
}

export async function fetchIdentidad(numero: string): Promise<unknown> {
  return (await api.get(path`/mobile/identidad/${normalizeDocumento(numero)}`)).data;
}

/** The postcode of an address; null when it cannot be found out. */
export async function geocodeCodigoPostal(
  direccion: Pick<DocumentoLeido, 'direccion' | 'localidad' | 'provincia'>,
): Promise<string | null> {
  try {
    const { data } = await api.post<{ codigoPostal?: string } | null>('/mobile/geocode', direccion);
    return data?.codigoPostal || null;
  } catch {
    return null;
  }
}
