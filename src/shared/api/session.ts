import { isApiError } from './ApiError';

/** What the client needs of the session store. The store brings it itself, since each of the two uses the other. */
interface SessionSource {
  accessToken(): string | null;
  /** A token is held that buys new ones. */
  canRefresh(): boolean;
  /** Changes whenever somebody signs in or out, or begins to work as another identity. */
  holder(): number;
  /** Changes whenever somebody signs out, or is signed out. */
  person(): number;
  /** Settles once the stored session has been read. */
  restored(): Promise<unknown>;
  /** Settles once the platform knows which identity the person works as, and fails when it does not answer. */
  identityAgreed(): Promise<void>;
  /** Buys a new pair of tokens and keeps it. */
  refreshSession(): Promise<void>;
}

const nobody: SessionSource = {
  accessToken: () => null,
  canRefresh: () => false,
  holder: () => 0,
  person: () => 0,
  restored: async () => {},
  identityAgreed: async () => {},
  refreshSession: async () => {
    throw new Error('No refresh token available');
  },
};

let source = nobody;
let inFlight: { holder: number; done: Promise<void> } | null = null;
let refusedUntil = 0;

export const connectSession = (session: SessionSource) => void (source = session);
export const getSession = () => source;

/** Seconds to wait after "too many requests"; anything but a positive number counts as missing. */
export function retryAfterMs(header: string | undefined): number {
  const seconds = Number(header);
  return Number.isFinite(seconds) && seconds > 0 ? seconds * 1000 : 45_000;
}

/** No refresh was asked for: the platform has told the app to wait. */
export class RefreshRateLimited extends Error {
  constructor() {
    super('refresh_rate_limited');
    this.name = 'RefreshRateLimited';
  }
}

async function refresh() {
  try {
    await source.refreshSession();
  } catch (error) {
    if (isApiError(error) && error.status === 429)
      refusedUntil = Date.now() + retryAfterMs(error.answer?.headers['retry-after']);
    throw error;
  }
}

/** The one refresh of the app: whoever needs new tokens while it runs waits for the same. */
export function refreshSessionOnce(): Promise<void> {
  const holder = source.holder();
  if (inFlight?.holder === holder) return inFlight.done;
  if (Date.now() < refusedUntil) return Promise.reject(new RefreshRateLimited());
  const mine = {
    holder,
    done: refresh().finally(() => {
      if (inFlight === mine) inFlight = null;
    }),
  };
  inFlight = mine;
  return mine.done;
}
