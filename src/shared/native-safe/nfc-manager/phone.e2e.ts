import { utf8ToBytes } from '@noble/hashes/utils.js';

import { cardFiles } from './cardFiles.e2e';
import { IdCard } from './idCard.e2e';
import { CONTACTO_PERDIDO, LECTURA_CANCELADA } from './mensajes';
import type { NfcManager } from './types';

/** An identity card as a journey lays it on the phone. */
export interface CardOnPhone {
  /** The access number printed on it. */
  can: string;
  /** The three lines of the machine readable zone, joined. */
  mrz: string;
  /** The face in base64, JPEG or JPEG 2000. */
  photo?: string;
  /** The parts of the address, with "<" between them. */
  address?: string;
  /** Files that it refuses to read, with the status word: `{ 2: '6982' }`. */
  refused?: Record<number, string>;
  /** The protected answer, counted from 1, that a bad link changes. */
  corrupted?: number;
  /** After how many commands it is taken away. */
  liftedAfter?: number;
}

export interface PhoneState {
  supported: boolean;
  enabled: boolean;
  card: CardOnPhone | null;
  /** How long each command takes, in milliseconds. */
  latency: number;
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

function putDown({ can, photo, liftedAfter = Infinity, ...card }: CardOnPhone) {
  const bytes = photo === undefined ? undefined : Uint8Array.from(atob(photo), (char) => char.charCodeAt(0));
  const chip = new IdCard({
    ...card,
    password: utf8ToBytes(can),
    files: cardFiles({ ...card, photo: bytes }),
  });
  let commands = 0;
  return {
    answer(command: number[]) {
      if (++commands > liftedAfter) throw new Error(CONTACTO_PERDIDO);
      return Array.from(chip.answer(Uint8Array.from(command)));
    },
  };
}

/**
 * The NFC of a phone, with the ways of the library that the app uses there: it gets ready to listen with the first
 * request, which cannot be cancelled before, and a second after a session was ended it stops, whoever has asked for a
 * card in between.
 */
export class Phone implements NfcManager {
  private listening = false;
  private pending: { resolve: () => void; reject: (error: Error) => void } | null = null;
  private connected: ReturnType<typeof putDown> | null = null;

  constructor(
    private readonly state: () => PhoneState,
    private readonly endTakes = 1000,
  ) {}

  /** Call it when a card has come near. */
  discover() {
    const { card, enabled } = this.state();
    if (!this.listening || !enabled || !card || !this.pending) return;
    this.connected = putDown(card);
    this.pending.resolve();
    this.pending = null;
  }

  isSupported = async () => this.state().supported;
  isEnabled = async () => this.state().enabled;
  goToNfcSetting = async () => true;
  start = async () => {};
  setTimeout = async () => {};
  hasTag = async () => this.connected !== null;

  async requestIsoDep() {
    this.listening = true;
    await wait(0);
    return new Promise<void>((resolve, reject) => {
      if (this.pending || this.connected)
        return reject(new Error('You can only issue one request at a time'));
      this.pending = { resolve, reject };
      this.discover();
    });
  }

  async transceive(command: number[]) {
    await wait(this.state().latency);
    if (!this.connected || !this.state().card) throw new Error(CONTACTO_PERDIDO);
    return this.connected.answer(command);
  }

  async cancelTechnologyRequest() {
    this.pending?.reject(new Error(LECTURA_CANCELADA));
    this.pending = null;
    this.connected = null;
    await wait(this.listening ? this.endTakes : 0);
    this.listening = false;
  }
}
