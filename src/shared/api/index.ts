import { ApiError, isApiError } from './ApiError';
import { ENV } from './env';
import { fixedHeaders } from './fixedHeaders';
import { answerFormerPerson, worksForFormerPerson } from './formerPerson';
import { withSchema } from './readAnswer';
import { getSession, RefreshRateLimited, refreshSessionOnce } from './session';
import { send } from './transport';

type Value = string | number | boolean | null | undefined;

export interface ApiOptions {
  /** Query parameters; those that are null or undefined are left out. */
  params?: Record<string, Value>;
  headers?: Record<string, string>;
  /** In ms, in place of the client's own. */
  timeout?: number;
  /** Gives the answer's body as an ArrayBuffer. */
  bytes?: boolean;
  signal?: AbortSignal;
  /** Says who asks, in place of the session: the call neither carries the session's token nor renews it. */
  bearer?: string | null;
}

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
/** One that has to be put together first is given as a function, which the client calls when it is ready to send. */
type Body = object | (() => Promise<object>) | undefined;

const BEGINS_A_SESSION = /^\/mobile\/auth\/(login|google|register|refresh)$/;
const SELECTS_AN_IDENTITY = '/mobile/auth/select-identidad';
/** The same for every identity of a person, so it is asked for whichever the platform knows of. */
const OF_THE_PERSON = '/mobile/identidades/mis';
const PUBLIC = /^\/(id|recibos\/firma)\//;

function urlOf(path: string, params: ApiOptions['params'] = {}) {
  const query = Object.entries(params)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
  return ENV.API_BASE_URL + path + (query && (path.includes('?') ? '&' : '?') + query);
}

async function sendOnce(
  method: Method,
  path: string,
  given: Body,
  options: ApiOptions,
  token: string | null,
) {
  const { holder } = getSession();
  const before = holder();
  const body = typeof given === 'function' ? await given() : given;
  if (token && !PUBLIC.test(path)) sameCaller(holder, before, null);
  const form = body instanceof FormData;
  return send({
    method,
    url: urlOf(path, options.params),
    headers: {
      // The boundary of a form is known only to whoever writes it out.
      ...(body && !form ? { 'Content-Type': 'application/json' } : {}),
      ...options.headers,
      ...(token ? { Authorization: `Bearer ${token}` } : {}),
      ...fixedHeaders,
    },
    body: form ? body : body && JSON.stringify(body),
    timeout: options.timeout ?? ENV.API_TIMEOUT,
    bytes: options.bytes ?? false,
    signal: options.signal,
  });
}

/** Marks a failure as the session's own, so that nobody takes it for an answer to the call that waited for it. */
function sessionFailure(error: unknown, call: ApiError | null) {
  if (error instanceof RefreshRateLimited) {
    const wait = { status: 429, headers: {}, body: null };
    return new ApiError('Demasiadas peticiones seguidas. Espera un momento.', wait, { sessionFailed: true });
  }
  const answer = isApiError(error) ? error.answer : call?.answer;
  // Without a body: many screens show a body's `error` as it stands.
  return new ApiError((error as Error).message, answer ? { ...answer, body: null } : null, {
    sessionFailed: true,
  });
}

/** A call is never made, nor repeated, for somebody else than the one who asked for it. */
function sameCaller(caller: () => number, before: number, call: ApiError | null) {
  if (caller() !== before) throw sessionFailure(new Error('La sesión ha cambiado'), call);
}

async function request(method: Method, path: string, body: Body, options: ApiOptions = {}) {
  if (options.bearer !== undefined) return sendOnce(method, path, body, options, options.bearer);
  if (BEGINS_A_SESSION.test(path)) return sendOnce(method, path, body, options, getSession().accessToken());
  return inSession(method, path, body, options);
}

async function inSession(method: Method, path: string, body: Body, options: ApiOptions) {
  const session = getSession();
  const isPublic = PUBLIC.test(path);
  const ofThePerson = path === OF_THE_PERSON;
  // The next of several requests would go out as whoever has signed in since.
  if (!isPublic && worksForFormerPerson()) {
    answerFormerPerson();
    throw sessionFailure(new Error('La sesión ha cambiado'), null);
  }
  if (!isPublic) await session.restored();
  if (!isPublic && !ofThePerson && path !== SELECTS_AN_IDENTITY) await session.identityAgreed();

  const caller = ofThePerson ? session.person : session.holder;
  const before = caller();
  async function renew(call: ApiError | null = null) {
    await refreshSessionOnce().catch((error: unknown) => {
      throw sessionFailure(error, call);
    });
    sameCaller(caller, before, call);
  }

  if (!isPublic && !session.accessToken() && session.canRefresh()) await renew();
  const token = session.accessToken();
  try {
    return await sendOnce(method, path, body, options, token);
  } catch (error) {
    if (!isApiError(error) || error.status !== 401 || (isPublic && !token)) throw error;
    // Open to everybody, but not to the token of a session that has ended.
    if (isPublic) return sendOnce(method, path, body, options, null);
    sameCaller(caller, before, error);
    // Another call may have renewed the session while this one was on its way.
    if (session.accessToken() === token) await renew(error);
    return sendOnce(method, path, body, options, session.accessToken());
  }
}

async function call(method: Method, path: string, body: Body, options?: ApiOptions) {
  const { person } = getSession();
  const caller = person();
  try {
    return await request(method, path, body, options);
  } finally {
    if (person() !== caller) answerFormerPerson();
  }
}

const read = (method: Method) =>
  withSchema((path, options?: ApiOptions) => call(method, path, undefined, options));
const write = (method: Method) =>
  withSchema((path, body?: Body, options?: ApiOptions) => call(method, path, body, options));

/**
 * The platform's API. Paths are relative to its base address; every failure is an `ApiError`. A call that needs the
 * session waits for its token, and is sent once more when the token turns out to have expired.
 *
 *   const { clases } = await api.get(Agenda, '/mobile/agenda', { params: { fecha } });
 */
export const api = {
  baseUrl: ENV.API_BASE_URL,
  get: read('GET'),
  post: write('POST'),
  put: write('PUT'),
  patch: write('PATCH'),
  delete: write('DELETE'),
};

export default api;
