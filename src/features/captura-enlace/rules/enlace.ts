import { WEB_URL } from '@/shared/api/env';

export const PATRON_TOKEN = /^[A-Za-z0-9_-]{16,128}$/;

const ENLACE_APP = /^(?:teskid|teskapp):\/\/\/?id\/([A-Za-z0-9_-]{16,128})(?:[/?#].*)?$/i;
// A name in front of the host ("plataforma@otro.es") would hide where a link leads.
const ENLACE_WEB = /^https?:\/\/([^/?#@]+)\/id\/([A-Za-z0-9_-]{16,128})(?:[/?#].*)?$/i;

export const tokenValido = (valor: unknown): valor is string =>
  typeof valor === 'string' && PATRON_TOKEN.test(valor);

const hostDe = (autoridad: string) => autoridad.toLowerCase().split(':')[0]!;

function esDeLaPlataforma(autoridad: string, webUrl: string) {
  const host = hostDe(autoridad);
  const propio = hostDe(webUrl.replace(/^https?:\/\//i, '').split('/')[0]!);
  return host === propio || host.endsWith(`.${propio}`) || host === 'localhost' || host === '127.0.0.1';
}

/** The token of a capture link, from a QR code or another app; null for any other text. */
export function extraerTokenDeEnlace(texto: string | null | undefined, webUrl = WEB_URL): string | null {
  const enlace = (texto ?? '').trim();
  const app = ENLACE_APP.exec(enlace);
  if (app) return app[1]!;
  const web = ENLACE_WEB.exec(enlace);
  return web && esDeLaPlataforma(web[1]!, webUrl) ? web[2]! : null;
}
