interface ServerAnswer {
  status: number;
  headers: Record<string, string>;
  body: unknown;
}

const text = (value: unknown) => (typeof value === 'string' && value !== '' ? value : null);

/**
 * The one failure of a request. With an `answer`, the server spoke; without one, nothing came back (no coverage,
 * time-out) and nothing is known about what became of the request. Its message is in Spanish: where an area has no words
 * of its own for a failure, people read it.
 */
export class ApiError extends Error {
  /** The failed call never got its say: renewing the session failed before it. Says nothing about the call itself. */
  readonly sessionFailed: boolean;
  /** There was no answer in the time given: with less to carry, the same line may bring one. */
  readonly timedOut: boolean;

  constructor(
    message: string,
    readonly answer: ServerAnswer | null,
    options: { sessionFailed?: boolean; timedOut?: boolean } = {},
  ) {
    super(message);
    this.name = 'ApiError';
    this.sessionFailed = options.sessionFailed ?? false;
    this.timedOut = options.timedOut ?? false;
  }

  get status(): number | null {
    return this.answer?.status ?? null;
  }

  get body(): Record<string, unknown> {
    const body = this.answer?.body;
    return typeof body === 'object' && body !== null ? (body as Record<string, unknown>) : {};
  }

  /** One field of the body, when it is a text that is not empty. */
  field(name: string): string | null {
    return text(this.body[name]);
  }

  get noConnection(): boolean {
    return this.answer === null;
  }
}

export const isApiError = (error: unknown): error is ApiError => error instanceof ApiError;

/**
 * The first of these fields that holds a text in the body of a refusal; null for any other failure. Routes differ in
 * where they put the machine's word (`error` or `code`) and the sentence for people (`mensaje`, `message` or `error`).
 * A word goes through a table of the area's texts:
 *
 *   enTabla(TEXTOS, errorField(error, 'error')) ?? 'No se pudo guardar.'
 */
export const errorField = (error: unknown, ...names: string[]): string | null =>
  (isApiError(error) && names.map((name) => error.field(name)).find(Boolean)) || null;

/** Whether the platform has judged a call and said no: the same call would fare no better. */
export function isRefusal(error: unknown) {
  const status = isApiError(error) ? (error.status ?? 0) : 0;
  return status >= 400 && status < 500 && ![408, 425, 429].includes(status);
}

/** The server did what was asked, but its answer lacks what the app needs. */
export const badAnswer = (message: string) => new ApiError(message, { status: 200, headers: {}, body: null });
