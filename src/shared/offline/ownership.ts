import { useAuthStore } from '@/shared/session/useAuthStore';

import type { Queued } from './queueConfig';

/** Whether an entry is of the account that is signed in, as any of its identities. */
export function ownerIsSignedIn({ ownerEmail }: Queued) {
  const { user } = useAuthStore.getState();
  return user !== null && (!ownerEmail || ownerEmail.toLowerCase() === user.email.toLowerCase());
}

/** Whose the entries of a queue are. */
export function ownership(owner: 'identity' | 'account' | 'nobody') {
  return {
    /** Names whoever is at work as the owner, as far as the entry does not name one itself. */
    stamp<Entry extends Queued>(entry: Entry): Entry {
      if (owner === 'nobody' || !ownerIsSignedIn(entry)) return entry;
      const { user, identidadActiva } = useAuthStore.getState();
      const account = entry.ownerEmail ? null : { ownerEmail: user?.email };
      const identity =
        owner === 'identity' && identidadActiva && entry.identidadId === undefined
          ? { identidadId: identidadActiva.id }
          : null;
      return account || identity ? { ...entry, ...account, ...identity } : entry;
    },

    atWork(entry: Queued) {
      if (owner === 'nobody') return true;
      const { identidadActiva } = useAuthStore.getState();
      const anyIdentity = owner === 'account' || !entry.identidadId;
      return ownerIsSignedIn(entry) && (anyIdentity || entry.identidadId === identidadActiva?.id);
    },

    /** Another account's, while somebody is signed in. */
    isForeign: (entry: Queued) =>
      owner !== 'nobody' && useAuthStore.getState().user !== null && !ownerIsSignedIn(entry),
  };
}
