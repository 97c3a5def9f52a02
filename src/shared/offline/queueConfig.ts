import type { StoreApi } from 'zustand';

import type { Persisted } from '@/shared/storage/persisted';

import type { Result } from './result';

/** The engine stamps the owner on an entry that is added without one. Neither field is for the platform. */
export interface Queued {
  /** E-mail of whoever made the entry; without one it is anybody's. */
  ownerEmail?: string | null;
  /** The identity as which it was made: as another one the platform could refuse it. Without one, any will do. */
  identidadId?: number | null;
  /** Failed attempts that were the entry's own fault. */
  retries?: number;
}

export interface Sent<Entry, Answer> {
  entry: Entry;
  /** None when the platform's answer could not be read, or said that it held the entry already. */
  answer?: Answer;
  /** A screen was waiting for it, and tells the user itself. */
  awaited: boolean;
}

export interface Attempt {
  /** A screen waits for the answer: see `firstTry`. */
  first: boolean;
  /**
   * Fails, as a lapsed session does, once the owner of what is being sent has left: the entry then waits for them. Call
   * it before every request that follows a wait, or the request goes out in the name of whoever has come since.
   */
  checkOwner(): void;
}

type Sending<Entry, Answer> =
  | {
      /** Sends one entry, always with the same key against duplicates. */
      send(entry: Entry, attempt: Attempt): Promise<Answer>;
      sendAll?: undefined;
    }
  | {
      /**
       * Sends many in one request, and gives their results by id; an entry without one stays. The request needs the time
       * of an upload (`tiempoDe`). After one that ran out of time, the next takes half as many.
       */
      sendAll(entries: Entry[], attempt: Attempt): Promise<Map<string, Result<Answer>>>;
      /** The most entries of one request. */
      batchSize?: number;
      send?: undefined;
    };

type Ending<Entry, Answer> =
  | {
      /**
       * Says in words what was refused. The entry leaves once the user has read it; at once on null, which says that an
       * open screen has taken the telling over.
       */
      refusal(entry: Entry, error: unknown): string | null;
    }
  | {
      /** What becomes of an entry, null for leaving: for queues whose own screens show what was refused. */
      settle(entry: Entry, result: Result<Answer>, first: boolean): Entry | null;
    };

export type QueueConfig<State, Entry extends Queued, Answer> = Sending<Entry, Answer> &
  Ending<Entry, Answer> & {
    /** This and the three after it come from `queueStore`, unless the queue stands on a store that holds more. */
    store: StoreApi<State>;
    stored: Persisted;
    /** The entries among the store's fields, oldest first, and the fields that hold them. */
    read(state: State): Entry[];
    write(entries: Entry[]): Partial<State>;
    /** An entry whose content changes takes another id. */
    id(entry: Entry): string;
    /**
     * Whether a new entry makes an older one needless, such as a second signature of the same class: the older one, if it
     * is the same owner's, leaves the queue.
     */
    same?(one: NoInfer<Entry>, other: NoInfer<Entry>): boolean;

    /** Reads a failure of this queue's own: "already there" counts as sent. Undefined leaves it to `resultOf`. */
    judge?(error: unknown, entry: Entry, first: boolean): Result<Answer> | undefined;
    /** After so many failed attempts, 5 unless told, an entry counts as refused. */
    attempts?: number;

    /** Who must be at work for an entry to go out: the identity that made it (unless told), its account, or nobody. */
    owner?: 'identity' | 'account' | 'nobody';
    /** Whether an entry is to be sent at all, whoever owns it. One that is not holds up no other. */
    mine?(entry: Entry): boolean;
    /** Tells the user that entries of other people are discarded. Without it they wait for their owner. */
    discardForeign?(entries: Entry[]): void;
    /** Whether an entry may go out yet. Until then it waits, and so do those behind it in its lane. */
    due?(entry: Entry): boolean;
    /** Entries of one lane go out in order: while one of them waits, so do those behind it. */
    lane?(entry: Entry): string;
    /**
     * For people who stand waiting for the answer: `submit` saves an entry and then sends it alone and at once, beside any
     * running pass. `send`, `sendAll`, `judge` and `settle` are told that it is the `first` try. Behind another entry of
     * its lane it gets no such try, and is "waiting" as soon as it is saved.
     */
    firstTry?: boolean;
    /**
     * What has to return for the queue to send: the phone's connection, unless told, or the internet as Android finds it,
     * which networks that shut out its test never have.
     */
    needs?: 'connection' | 'internet';
    /** Ms between a reason to send and the pass, so that several reasons at once give one pass. */
    delay?: number;
    /**
     * Ms until the next pass when one has left entries behind, with or without coverage, in place of the engine's own
     * growing pauses. On null they wait for another reason to send.
     */
    pause?(left: Entry[]): number | null;
    /**
     * After a pass that has sent something. `screenTold`: a screen is telling what became of an entry of this pass, sent
     * or not, and a toast would cover its words.
     */
    onSent?(sent: Sent<Entry, Answer>[], pass: { screenTold: boolean }): void;
  };
