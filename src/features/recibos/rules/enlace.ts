import { statusDe } from '@/shared/api/statusDe';

export const tokenUsable = (token: string) => /^[A-Za-z0-9_-]{16,128}$/.test(token);

/** Why a link shows no receipt; null while nothing speaks against it. */
export function errorDeEnlace(token: string, fallo: Error | null) {
  if (!tokenUsable(token)) return 'Token de firma no válido';
  if (!fallo) return null;
  return statusDe(fallo) === 404
    ? 'Recibo no encontrado o enlace expirado'
    : 'Error al cargar los datos del recibo';
}
