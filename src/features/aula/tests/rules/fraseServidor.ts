import { isApiError } from '@/shared/api/ApiError';

/** The first of these fields in which the platform wrote a sentence; codes such as "sin_matricula" are none. */
export function fraseServidor(error: unknown, campos: string[], defecto: string): string {
  if (!isApiError(error)) return defecto;
  const frase = campos
    .map((campo) => error.body[campo])
    .find((valor): valor is string => typeof valor === 'string' && /\S\s+\S/.test(valor));
  return frase ?? defecto;
}
