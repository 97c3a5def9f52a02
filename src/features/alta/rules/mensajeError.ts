import { errorField, isApiError } from '@/shared/api/ApiError';

/** An `error` up to this length is a machine's code, not a sentence. */
const LARGO_CODIGO = 20;

export function mensajeError(fallo: unknown, porDefecto: string): string {
  const error = errorField(fallo, 'error') ?? '';
  return errorField(fallo, 'mensaje') ?? (error.length > LARGO_CODIGO ? error : porDefecto);
}

export const esRechazo = (fallo: unknown, status: number, codigo: string) =>
  isApiError(fallo) && fallo.status === status && fallo.field('error') === codigo;

const CAMPOS = new Map([
  ['nombre', 'el nombre'],
  ['dni_nie', 'el número de documento'],
]);

/** Why the platform did not create a person. */
export function errorPersona(fallo: unknown): string {
  const { error, campos } = isApiError(fallo) ? fallo.body : { error: null, campos: null };
  if (error === 'faltan_datos' && Array.isArray(campos) && campos.length > 0)
    return `Faltan ${campos.map((campo) => CAMPOS.get(campo) ?? campo).join(' y ')}.`;
  if (error === 'documento_invalido') return 'El número de documento no es válido.';
  return mensajeError(fallo, 'No se pudo guardar la persona.');
}
