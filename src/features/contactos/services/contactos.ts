import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const Ficha = v.object({
  persona_id: read.idOrNull,
  nombre_completo: read.textOr(''),
  estado: read.textOrNull,
  dni_nie: read.textOrNull,
  fecha_nacimiento: read.textOrNull,
  sexo: read.textOrNull,
  nacionalidad: read.textOrNull,
  telefono: read.textOrNull,
  email: read.textOrNull,
  vertical: read.textOrNull,
  domicilio: read.textOrNull,
  /** The older address: it counts only when `domicilio` is empty. */
  direccion: read.textOrNull,
  codigo_postal: read.textOrNull,
  localidad: read.textOrNull,
  provincia: read.textOrNull,
  id_centro: read.idOrNull,
  /** Changes when the photo does. */
  foto_file_id: read.textOrNull,
  foto_path: read.textOrNull,
});

const Servicio = v.object({ servicio: read.text, total: read.numberOr(0), activos: read.numberOrNull });
const Servicios = v.object({ servicios: read.rows(Servicio) });

const Guardado = read.objectOrEmpty({ id_contacto: read.idOrNull });

const Duplicado = v.object({
  warning: v.literal('duplicate_detected'),
  message: read.textOrNull,
  existing: read.orNull(
    v.object({
      id_contacto: read.id,
      nombre_completo: read.textOr(''),
      dni_nie: read.textOrNull,
      telefono: read.textOrNull,
    }),
  ),
});

export type FichaContacto = v.InferOutput<typeof Ficha>;
export type ServicioContacto = v.InferOutput<typeof Servicio>;
export type RespuestaDuplicado = v.InferOutput<typeof Duplicado>;

export interface ContactoNuevo {
  nombre_completo: string;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
  dni_nie?: string;
  tipo_documento?: 'DNI' | 'NIE' | 'Pasaporte';
  email?: string;
  telefono?: string;
  /** The whole address on one line. */
  direccion?: string;
  /** Its street part. */
  domicilio?: string;
  localidad?: string;
  provincia?: string;
  codigo_postal?: string;
  sexo?: 'M' | 'F';
  nacionalidad?: string;
  fecha_nacimiento?: string;
  fecha_caducidad?: string;
  vertical?: string;
  notas?: string;
  id_centro?: number;
  servicio?: 'autoescuela' | 'formacion' | 'gestoria' | 'contacto';
  franquicia_id?: number;
  /** Creates the contact even when the platform sees a likely duplicate. */
  force?: boolean;
}

export const getContactoById = (id: number) => api.get(Ficha, path`/mobile/contactos/${id}`);

export const getServiciosContacto = (id: number) =>
  api.get(Servicios, path`/mobile/contactos/${id}/servicios`);

/** An answer without the id is no failure: the contact exists, and another try would make a second one. */
export const postContacto = (contacto: ContactoNuevo) => api.post(Guardado, '/mobile/contactos', contacto);

export async function patchContacto(id: number, campos: Partial<ContactoNuevo>) {
  const { id_contacto } = await api.patch(Guardado, path`/mobile/contactos/${id}`, campos);
  return { id_contacto: id_contacto ?? id };
}

export const isDuplicateResponse = (error: unknown) =>
  isApiError(error) && error.status === 409 && error.body.warning === 'duplicate_detected';

/** What the platform says of the likely duplicate for which it refused a contact; null for any other failure. */
export const duplicadoDe = (error: unknown): RespuestaDuplicado | null =>
  isApiError(error) && isDuplicateResponse(error) ? v.parse(Duplicado, error.body) : null;
