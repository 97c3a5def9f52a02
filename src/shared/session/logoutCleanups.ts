/** Does its work after the session is gone; it gets the token that the session still held. */
type Cleanup = (accessToken: string | null) => unknown;

const cleanups = new Set<Cleanup>();

/**
 * For what an area keeps of a person on the phone and must not outlive the session. Call it in the area's `startup.ts`:
 * somebody may sign out without having opened the area. A persisted store is wiped by its `clear`, never by `setState`.
 */
export const onLogout = (cleanup: Cleanup) => void cleanups.add(cleanup);

/** Nobody waits for them, and one that fails stops no other. */
export function startCleanups(accessToken: string | null) {
  for (const cleanup of cleanups) {
    Promise.resolve(accessToken)
      .then(cleanup)
      .catch(() => {});
  }
}
