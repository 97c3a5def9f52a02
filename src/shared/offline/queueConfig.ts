import type { StoreApi } from 'zustand';

import type { Persisted } from '@/shared/storage/persisted';

import type { Result } from './result';

export interface Queued {
  /** E-mail of whoever made the entry; without one it is anybody's. */
  ownerEmail?: string | null;
  /** The identity as which it was made: as another one the platform could refuse it. Without one, any will do. */
  identidadId?: number | null;
  /** Failed attempts that were the entry's own fault. */
  retries?: number;
}

type Sending<Entry, Answer> =
  | {
      /** Sends one entry, always with the same key against duplicates. */
      send(entry: Entry): Promise<Answer>;
    }
  | {
      /** Sends many in one request, and gives their results by id; an entry without one stays. */
      sendAll(entries: Entry[]): Promise<Map<string, Result<Answer>>>;
      /** The most entries of one request. */
      batchSize?: number;
    };

type Ending<Entry, Answer> =
  | {
      /** Says in words what was refused. The entry leaves once the user has read it. */
      refusal(entry: Entry, error: unknown): string;
    }
  | {
      /** What becomes of an entry, null for leaving: for queues whose own screens show what was refused. */
      settle(entry: Entry, result: Result<Answer>): Entry | null;
    };

export type QueueConfig<State, Entry extends Queued, Answer> = Sending<Entry, Answer> &
  Ending<Entry, Answer> & {
    store: StoreApi<State>;
    stored: Persisted;
    /** The entries among the store's fields, oldest first, and the fields that hold them. */
    read(state: State): Entry[];
    write(entries: Entry[]): Partial<State>;
    /** An entry whose content changes takes another id. */
    id(entry: Entry): string;

    /** Reads a failure of this queue's own: "already there" counts as sent. Undefined leaves it to `resultOf`. */
    judge?(error: unknown, entry: Entry): Result<Answer> | undefined;
    /** After so many failed attempts, 5 unless told, an entry counts as refused. */
    attempts?: number;

    /** Whether the entry may go out now; by default its owner must be signed in, and work as the identity that it names. */
    mine?(entry: Entry): boolean;
    /** Tells the user that entries of other people are discarded. Without it they wait for their owner. */
    discardForeign?(entries: Entry[]): void;
    /** Its time has come. */
    due?(entry: Entry): boolean;
    /** Entries of one lane go out in order: while one of them waits, so do those behind it. */
    lane?(entry: Entry): string;
    /** Ms between a reason to send and the pass, so that a burst of reasons gives one. */
    delay?: number;
    /** After a pass that has sent something. */
    onSent?(entries: Entry[]): void;
  };
