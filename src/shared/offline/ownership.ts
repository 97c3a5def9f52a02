import { useAuthStore } from '@/shared/session/useAuthStore';

import type { Queued } from './queueConfig';

const isOf = ({ ownerEmail }: Queued, { email }: { email: string }) =>
  !ownerEmail || ownerEmail.toLowerCase() === email.toLowerCase();

/** Whether an entry is of the account that is signed in, as any of its identities. */
export function ownerIsSignedIn(entry: Queued) {
  const { user } = useAuthStore.getState();
  return user !== null && isOf(entry, user);
}

const whoIs = ({ user, identidadActiva } = useAuthStore.getState()) => ({ user, identidadActiva });

/** Whoever is signed in, or was last: a form may still be handed in just after its session has ended. */
let last = whoIs();
useAuthStore.subscribe((state) => {
  if (state.user) last = whoIs(state);
});

/** Whose the entries of a queue are. */
export function ownership(owner: 'identity' | 'account' | 'nobody') {
  return {
    /** Names whoever is at work as the owner, as far as the entry does not name one itself. */
    stamp<Entry extends Queued>(entry: Entry): Entry {
      const { user, identidadActiva } = last;
      if (owner === 'nobody' || !user || !isOf(entry, user)) return entry;
      const account = entry.ownerEmail ? null : { ownerEmail: user.email };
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
