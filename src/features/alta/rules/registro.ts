/*
 * Holds the two ends of a registration: the body built from the document that was read, and the
 * Spanish text shown when sending it fails.
 */
import { sinVacios } from '@/features/contactos';
import type { DocumentoLeido, OrigenDocumento } from '@/features/identity-scan';
import { errorField } from '@/shared/api/ApiError';
import { enTabla } from '@/shared/format/tabla';

import type { DatosRegistro } from '../services/registro';
import { tipoDe } from './lectura';

export const REINTENTA = 'Inténtalo de nuevo.';

/** For the registration of an account. */
const ERRORES = {
  metodo_invalido: 'Faltan datos. Revisa el email y la contraseña.',
  email_invalido: 'El email no tiene un formato válido.',
  password_debil: 'La contraseña debe tener al menos 8 caracteres.',
  token_google_invalido: 'No se pudo validar tu cuenta de Google. Inténtalo de nuevo.',
  credenciales_incorrectas:
    'Ese email ya está registrado y la contraseña no coincide. Inicia sesión con tu contraseña.',
  internal: 'No se pudo completar el registro por un error del servidor. Inténtalo de nuevo en unos minutos.',
};

export function friendlyError(error: unknown, fallback = REINTENTA): string {
  const message = errorField(error, 'message');
  // A known code wins over the server's own message, which is used if it is not blank; otherwise
  // the fallback stands. An unknown code with the message '  ' therefore gives `fallback`.
  return enTabla(ERRORES, errorField(error, 'error')) ?? (message?.trim() ? message : fallback);
}

/**
 * Phone and e-mail go at the top level beside `origen`, not inside `documento`. The type comes
 * from `tipoDe`, not straight from `data.tipo`.
 */
export function buildRegistroPayload(data: DocumentoLeido, origen: OrigenDocumento): DatosRegistro {
  const { numero, nombre, apellido1, apellido2, fechaNacimiento, sexo, nacionalidad } = data;
  const { direccion, localidad, provincia, codigoPostal, telefono, email } = data;
  return {
    documento: {
      tipo: tipoDe(data),
      ...sinVacios({ numero, nombre, apellido1, apellido2, fechaNacimiento, sexo, nacionalidad }),
      ...sinVacios({ direccion, localidad, provincia, codigoPostal }),
    },
    ...sinVacios({ telefono, email }),
    origen,
  };
}
