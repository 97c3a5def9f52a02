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

  constructor(
    message: string,
    readonly answer: ServerAnswer | null,
    options: { sessionFailed?: boolean } = {},
  ) {
    super(message);
    this.name = 'ApiError';
    this.sessionFailed = options.sessionFailed ?? false;
  }

  get status(): number | null {
    return this.answer?.status ?? null;
  }

  get body(): Record<string, unknown> {
    const body = this.answer?.body;
    return typeof body === 'object' && body !== null ? (body as Record<string, unknown>) : {};
  }

  /** The machine code of the refusal, which areas map to their own texts. */
  get code(): string | null {
    return text(this.body.error) ?? text(this.body.code);
  }

  /** The sentence the server sent for people, if any. */
  get serverText(): string | null {
    return text(this.body.mensaje) ?? text(this.body.message);
  }

  get noConnection(): boolean {
    return this.answer === null;
  }
}

export const isApiError = (error: unknown): error is ApiError => error instanceof ApiError;

/** Whether the platform has judged a call and said no: the same call would fare no better. */
export function isRefusal(error: unknown) {
  const status = isApiError(error) ? (error.status ?? 0) : 0;
  return status >= 400 && status < 500 && ![408, 425, 429].includes(status);
}

/** The server did what was asked, but its answer lacks what the app needs. */
export const badAnswer = (message: string) => new ApiError(message, { status: 200, headers: {}, body: null });
