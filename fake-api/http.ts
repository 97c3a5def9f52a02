import type { IncomingMessage, ServerResponse } from 'node:http';

import { type FormPart, parseForm } from './multipart';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface Session {
  userId: number;
  identidadId: number | null;
}

/** A request as a route sees it: authenticated, parsed, with the segments of its path that the route names. */
export interface Call {
  method: Method;
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** The JSON body; undefined when there is none or when the body is a form. */
  body: any;
  /** The parts of a multipart form, in the order in which they came. */
  form: FormPart[];
  /** Who asks. A route that is `open` may find nobody here. */
  session: Session;
}

export interface Answer {
  status: number;
  body?: unknown;
  headers?: Record<string, string>;
}

/** A Buffer goes out as it is (give its content-type), anything else as JSON. */
export const ok = (body: unknown, headers?: Record<string, string>): Answer => ({
  status: 200,
  body,
  headers,
});

export const refuse = (status: number, error: string, more: object = {}): Answer => ({
  status,
  body: { error, ...more },
});

type Handler = (call: Call) => Answer | Promise<Answer>;

interface RouteOptions {
  /** Answers without a bearer token: sign-in, public links. */
  open?: boolean;
}

export type On = (method: Method, pattern: string, handler: Handler, options?: RouteOptions) => void;

export interface Route {
  method: Method;
  segments: string[];
  handler: Handler;
  open: boolean;
}

/** Whether a path is one of a pattern's, as "/mobile/clases/7" is one of "/mobile/clases/:id". */
const fit = (pattern: string[], path: string[]) =>
  pattern.length === path.length &&
  pattern.every((segment, i) => segment.startsWith(':') || segment === path[i]);

export const matches = (wanted: string | RegExp, path: string) =>
  typeof wanted === 'string' ? fit(wanted.split('/'), path.split('/')) : wanted.test(path);

/** Fixed segments win over named ones, whatever the order in which the areas were added. */
export function findRoute(routes: Route[], method: string, path: string) {
  const asked = path.split('/').map(decodeURIComponent);
  const fits = routes.filter((route) => route.method === method && fit(route.segments, asked));
  const named = (route: Route) => route.segments.filter((segment) => segment.startsWith(':')).length;
  const route = fits.sort((a, b) => named(a) - named(b))[0];
  if (!route) return null;
  const params: Record<string, string> = {};
  route.segments.forEach((segment, i) => {
    if (segment.startsWith(':')) params[segment.slice(1)] = asked[i]!;
  });
  return { route, params };
}

export async function readAll(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks);
}

/** Reads a body as strictly as the platform does; null is a 400. */
export function readBody(bytes: Buffer, type = ''): { body: unknown; form: FormPart[] } | null {
  if (type.startsWith('multipart/form-data')) {
    const form = parseForm(bytes, type);
    return form && { body: undefined, form };
  }
  if (bytes.length === 0) return { body: undefined, form: [] };
  if (!type.startsWith('application/json')) return null;
  try {
    return { body: JSON.parse(bytes.toString('utf8')), form: [] };
  } catch {
    return null;
  }
}

const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
  'access-control-allow-headers':
    'authorization, content-type, x-app-version, x-runtime-version, x-ota-update, x-app-flavor, x-app-platform, x-device-id, x-device-name, x-aula-token, x-kiosko-token',
  'access-control-expose-headers': 'retry-after, content-type, content-disposition, x-contrato-huecos',
  'access-control-max-age': '600',
};

export function send(response: ServerResponse, answer: Answer) {
  const raw = Buffer.isBuffer(answer.body);
  const body = raw ? (answer.body as Buffer) : answer.body === undefined ? '' : JSON.stringify(answer.body);
  response.writeHead(answer.status, {
    ...CORS,
    'content-type': raw ? 'application/octet-stream' : 'application/json',
    // A browser silently repeats a request whose kept connection is dropped, and a journey would count it twice.
    connection: 'close',
    ...answer.headers,
  });
  response.end(body);
}
