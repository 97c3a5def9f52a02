import { ENV } from '@/shared/api/env';

/** The platform's origin: the API base address without its final "/api". */
const origen = () => ENV.API_BASE_URL.replace(/\/api\/?$/, '');

/** Where the picture of a question or a card is loaded from. */
export function aulaImageUri(ruta: string | null | undefined): string | null {
  if (!ruta) return null;
  if (/^(http|data:)/.test(ruta)) return ruta;
  return `${origen()}${ruta.startsWith('/') ? '' : '/'}${ruta}`;
}

/** The player loads this address by itself, so the token goes in it. Never log it. */
export const aprendeVideoUri = (videoId: number, token: string) =>
  `${origen()}/api/aula/aprende/video/${videoId}?token=${encodeURIComponent(token)}`;
