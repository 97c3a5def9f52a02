import { ApiError } from './ApiError';

interface Work {
  allowed(): boolean;
  /** One of its calls is on its way. */
  calling: boolean;
}

const running = new Set<Work>();

/**
 * Runs work that makes its calls one after another, and fails those that it makes once it is no longer `allowed`.
 * Nothing in a call says who made it. So one that begins while the work is between two calls counts as the work's, and
 * those that begin while it waits for an answer are other people's and go out as ever.
 */
export async function onlyWhile<T>(allowed: () => boolean, run: () => Promise<T>): Promise<T> {
  const work = { allowed, calling: false };
  running.add(work);
  try {
    return await run();
  } finally {
    running.delete(work);
  }
}

/** The client makes every call that carries the session through this. */
export async function ifAllowed<T>(call: () => Promise<T>): Promise<T> {
  const between = [...running].filter(({ calling }) => !calling);
  if (between.some(({ allowed }) => !allowed()))
    throw new ApiError('La sesión ha cambiado', null, { sessionFailed: true });
  between.forEach((work) => (work.calling = true));
  try {
    return await call();
  } finally {
    between.forEach((work) => (work.calling = false));
  }
}
