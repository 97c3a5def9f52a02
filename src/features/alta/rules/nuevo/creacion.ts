/*
 * Builds the body that creates a student from document data, with the decisions around it: the
 * one-line address, the franchise, and whether a contact still lacks a portrait. `cuerpoAlumno`
 * brings these together, with the franchise already resolved by its caller.
 */
import { type Centro, type ContactoNuevo, type FichaContacto, sinVacios } from '@/features/contactos';
import type { DocumentoLeido } from '@/features/identity-scan';
import { juntar } from '@/shared/format/texto';
import type { User } from '@/shared/session/records';

import { tipoDe } from '../lectura';

/**
 * Postcode and town are joined first, so they share one part between commas. An empty result
 * becomes undefined, which `sinVacios` then leaves out of the body.
 */
export const composeDireccion = ({ direccion, codigoPostal, localidad, provincia }: DocumentoLeido) =>
  juntar(', ', direccion, juntar(' ', codigoPostal, localidad), provincia) || undefined;

/**
 * A file id or a path is enough to keep the portrait already there. A missing contact counts as
 * having none.
 */
export const debeSubirFotoDni = (contacto: FichaContacto | null | undefined) =>
  !contacto?.foto_file_id && !contacto?.foto_path;

/** 0 when neither the centre nor the user names one. */
export const franquiciaDe = (centro: Centro | undefined, user: Partial<User> | null) =>
  centro?.franquicia_id ??
  user?.franquiciaId ??
  user?.franquiciaIds?.[0] ??
  user?.centroId ??
  user?.centroIds?.[0] ??
  0;

/**
 * `nombre_completo` stays outside `sinVacios` so that the body always has one, if only the
 * placeholder. Without a centre, both `id_centro` and `servicio` are left out, while `vertical` is
 * still sent.
 */
export const cuerpoAlumno = (
  data: DocumentoLeido,
  { centro, franquicia, force }: { centro?: Centro; franquicia: number; force: boolean },
): ContactoNuevo => ({
  nombre_completo: juntar(' ', data.nombre, data.apellido1, data.apellido2) || 'PENDIENTE DE PROCESAR',
  ...sinVacios({
    nombre: data.nombre,
    apellido1: data.apellido1,
    apellido2: data.apellido2,
    dni_nie: data.numero,
    email: data.email,
    telefono: data.telefono,
    direccion: composeDireccion(data),
    sexo: data.sexo,
    nacionalidad: data.nacionalidad,
    fecha_nacimiento: data.fechaNacimiento,
    fecha_caducidad: data.fechaCaducidad,
    domicilio: data.direccion,
    localidad: data.localidad,
    provincia: data.provincia,
    codigo_postal: data.codigoPostal,
  }),
  tipo_documento: tipoDe(data) === 'NIE' ? 'NIE' : 'DNI',
  ...(centro && { id_centro: centro.id_centro, servicio: 'autoescuela' }),
  vertical: 'autoescuela',
  franquicia_id: franquicia,
  force,
});
