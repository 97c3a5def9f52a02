import { ApiError } from './ApiError';

export interface WireRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string | FormData;
  timeout: number;
  /** Take the answer as raw bytes. */
  bytes: boolean;
  signal?: AbortSignal;
}

export interface ApiAnswer {
  status: number;
  /** By their names in lower case. */
  headers: Record<string, string>;
  data: unknown;
}

function readHeaders(raw: string | null) {
  const headers: Record<string, string> = {};
  for (const line of (raw ?? '').split(/\r?\n/)) {
    const colon = line.indexOf(':');
    if (colon > 0) headers[line.slice(0, colon).trim().toLowerCase()] = line.slice(colon + 1).trim();
  }
  return headers;
}

function parse(text: string): unknown {
  try {
    return text === '' ? null : JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * Sends one request. XMLHttpRequest and not fetch: on the phone it streams a local file out of a form, where fetch
 * would first read the whole form into memory, and it has a time-out of its own.
 */
export function send(request: WireRequest): Promise<ApiAnswer> {
  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    const noAnswer = (message: string, timedOut?: boolean) => () =>
      reject(new ApiError(message, null, { timedOut }));
    const tooLate = noAnswer('La plataforma ha tardado demasiado en responder', true);
    const cancelled = noAnswer('Petición cancelada');
    const abort = () => xhr.abort();
    xhr.open(request.method, request.url);
    for (const [name, value] of Object.entries(request.headers)) xhr.setRequestHeader(name, value);
    xhr.timeout = request.timeout;
    xhr.responseType = request.bytes ? 'arraybuffer' : 'text';
    xhr.onerror = noAnswer('No hay conexión con la plataforma');
    xhr.ontimeout = tooLate;
    xhr.onabort = cancelled;
    xhr.onload = () => {
      const { status } = xhr;
      const headers = readHeaders(xhr.getAllResponseHeaders());
      if (status >= 200 && status < 300)
        return resolve({ status, headers, data: request.bytes ? xhr.response : parse(xhr.response) });
      const text = request.bytes ? new TextDecoder().decode(xhr.response) : xhr.response;
      reject(
        new ApiError(`La plataforma ha respondido con un error (${status})`, {
          status,
          headers,
          body: parse(text),
        }),
      );
    };
    if (request.signal?.aborted) return cancelled();
    request.signal?.addEventListener('abort', abort);
    // iOS never calls back, not even at its time-out, when it could not put a form together. The other way round, no
    // timer runs while the app is behind others: both keep the time.
    const timer = setTimeout(() => {
      tooLate();
      abort();
    }, request.timeout);
    xhr.onloadend = () => {
      clearTimeout(timer);
      request.signal?.removeEventListener('abort', abort);
    };
    xhr.send(request.body);
  });
}
