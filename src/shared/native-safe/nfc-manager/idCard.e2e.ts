/*
 * Plays the card's side of a contactless identity document: the bytes of a command go in, the
 * bytes of the answer with a status word come out. Commands in the clear choose the protocol and
 * then walk through four authentication steps in order, the last of which opens the secure
 * channel. Protected commands are then checked, decrypted, run against the given files and
 * answered under encryption and a MAC, with a counter that both sides must move in step. Refusals
 * are thrown as exceptions and turned into status words.
 */
import { cbc, cmac } from '@noble/ciphers/aes.js';
import { brainpoolP256r1 } from '@noble/curves/misc.js';
import { p256 } from '@noble/curves/nist.js';
import { bytesToNumberBE, numberToBytesBE } from '@noble/curves/utils.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';

/** What the card draws at random, for traces whose numbers are published. */
interface CardSecrets {
  nonce: Uint8Array;
  mapping: Uint8Array;
  ephemeral: Uint8Array;
}

export interface CardOptions {
  /** What the terminal has to know: the access number as text, or the hash of a machine readable zone. */
  password: Uint8Array;
  /** The files of the travel document application, by short file identifier. */
  files: Record<number, Uint8Array>;
  /**
   * The number of the domain parameters: 12 takes P-256, and 13, the default, brainpoolP256r1.
   */
  curve?: 12 | 13;
  /** Most data bytes of one protected answer. */
  buffer?: number;
  /** Files that the card refuses to read, with the status word. */
  refused?: Record<number, string>;
  /** The protected answer, counted from 1, whose MAC a bad link has changed. */
  corrupted?: number;
  secrets?: CardSecrets;
}

interface Keys {
  encryption: Uint8Array;
  mac: Uint8Array;
}

type Objects = Map<number, Uint8Array>;

const APPLICATION = 'a0000002471001';
const PACE_AES_128 = '04007f00070202040202';
const FILE_CARD_ACCESS = 0x1c;
const ZERO_IV = new Uint8Array(16);

const OK = '9000';
const WRONG_LENGTH = '6700';
const NO_SECURE_MESSAGING = '6882';
const SECURITY_NOT_SATISFIED = '6982';
const CONDITIONS_NOT_SATISFIED = '6985';
const SECURITY_OBJECTS_WRONG = '6988';
const WRONG_DATA = '6a80';
const FILE_NOT_FOUND = '6a82';
const NO_SUCH_REFERENCE = '6a88';
const OFFSET_BEYOND_END = '6b00';
const WRONG_INSTRUCTION = '6d00';
const AUTHENTICATION_FAILED = '6300';

class Refusal extends Error {
  constructor(readonly status: string) {
    super(status);
  }
}

/** A data object in DER. */
export function object(tag: string, ...content: Uint8Array[]): Uint8Array {
  const value = concatBytes(...content);
  // Up to 127 the length is one byte; from 128 on a prefix tells how many length bytes follow. 100
  // bytes give 64, 200 give 81c8 and 300 give 82012c.
  const size = value.length.toString(16).padStart(value.length > 0xff ? 4 : 2, '0');
  const form = value.length < 0x80 ? '' : `8${size.length / 2}`;
  return concatBytes(hexToBytes(tag + form + size), value);
}

/**
 * Reads one level of objects with one-byte tags; a nested object stays as bytes for another call.
 * Of a tag that comes twice the last value counts.
 */
function objectsOf(data: Uint8Array): Objects {
  const objects: Objects = new Map();
  for (let at = 0; at < data.length;) {
    const tag = data[at++]!;
    let length = data[at++]!;
    if (length > 0x80) {
      const bytes = length - 0x80;
      length = Number(bytesToNumberBE(data.subarray(at, at + bytes)));
      at += bytes;
    }
    if (at + length > data.length) throw new Refusal(WRONG_DATA);
    objects.set(tag, data.slice(at, at + length));
    at += length;
  }
  return objects;
}

/**
 * Adds 0x80 and then zeros up to a multiple of 16. The mark is added even to full blocks, so 13
 * bytes become 16, and 16 become 32.
 */
function pad(data: Uint8Array): Uint8Array {
  const marked = concatBytes(data, Uint8Array.of(0x80));
  return concatBytes(marked, new Uint8Array((16 - (marked.length % 16)) % 16));
}

/**
 * Counter 1 gives the encryption key, 2 the MAC key and 3 the key that hides the nonce. The hash
 * is cut to the 16 bytes of an AES-128 key.
 */
const derive = (secret: Uint8Array, counter: number) =>
  sha1(concatBytes(secret, numberToBytesBE(counter, 4))).slice(0, 16);

/**
 * The chip of an identity card: PACE with generic mapping, AES secure messaging and the files of a travel document,
 * as ICAO Doc 9303 part 11 and ISO/IEC 7816-4 tell the card's side. It shares no code with the reader in the app, so
 * that the two can only agree by both following the standard.
 */
export class IdCard {
  private step = 0;
  private mappingKey = 0n;
  private nonce: Uint8Array = ZERO_IV;
  private generator = brainpoolP256r1.Point.BASE;
  /**
   * Agreed on in step three, but used as `channel` only once the terminal has proved in step four
   * that it holds the same.
   */
  private keys: Keys | null = null;
  private ownKey: Uint8Array = new Uint8Array();
  private peerKey: Uint8Array = new Uint8Array();

  private channel: Keys | null = null;
  /**
   * Goes up once for a protected command and once for its answer. It enters their MACs and IVs, so
   * a side that misses a message no longer fits.
   */
  private counter = 0n;
  private answers = 0;
  /**
   * Stays true once the application was selected. From then on opening a file needs the secure
   * channel.
   */
  private inApplication = false;
  private file: Uint8Array | null = null;

  private readonly curve;
  private readonly parameterId;

  constructor(private readonly options: CardOptions) {
    this.parameterId = options.curve ?? 13;
    this.curve = this.parameterId === 12 ? p256 : brainpoolP256r1;
  }

  answer(command: Uint8Array): Uint8Array {
    try {
      if (command.length < 4) throw new Refusal(WRONG_LENGTH);
      return (command[0]! & 0x0c) === 0x0c ? this.protectedAnswer(command) : this.plainAnswer(command);
    } catch (error) {
      if (error instanceof Refusal) return hexToBytes(error.status);
      throw error;
    }
  }

  private plainAnswer(command: Uint8Array): Uint8Array {
    // A command in the clear ends the secure channel.
    this.channel = null;
    const [cla, ins, p1, p2] = command;
    // For a read, byte 4 is the expected length and nothing follows it, so the data comes out
    // empty and the last byte of the command is that same length.
    const data = command.subarray(5, 5 + (command[4] ?? 0));
    const done = (answer: Uint8Array) => concatBytes(answer, hexToBytes(OK));
    if (ins === 0x22 && p1 === 0xc1 && p2 === 0xa4) return done(this.setAuthentication(objectsOf(data)));
    if (ins === 0x86) return done(this.authenticate(cla === 0x10, data));
    return done(this.execute(ins!, p1!, p2!, data, command.at(-1)!, false));
  }

  private setAuthentication(objects: Objects) {
    this.step = 0;
    if (bytesToHex(objects.get(0x80) ?? ZERO_IV) !== PACE_AES_128) throw new Refusal(WRONG_DATA);
    if (objects.get(0x83)?.[0] !== 2) throw new Refusal(NO_SUCH_REFERENCE);
    if ((objects.get(0x84)?.[0] ?? this.parameterId) !== this.parameterId)
      throw new Refusal(NO_SUCH_REFERENCE);
    this.step = 1;
    return new Uint8Array();
  }

  private authenticate(chained: boolean, data: Uint8Array): Uint8Array {
    const template = objectsOf(data).get(0x7c);
    if (!template) throw new Refusal(WRONG_DATA);
    const step = this.step;
    // Reset before the step is carried out: whatever fails from here on sends the terminal back to
    // choosing the protocol.
    this.step = 0;
    if (step === 0 || chained !== step < 4) throw new Refusal(CONDITIONS_NOT_SATISFIED);
    const received = objectsOf(template);
    const need = (tag: number) => {
      const value = received.get(tag);
      if (!value) throw new Refusal(WRONG_DATA);
      return value;
    };
    // Kept as functions, so that only the current step runs and changes the state.
    const answer = [
      () => object('80', this.encryptNonce()),
      () => object('82', this.map(need(0x81))),
      () => object('84', this.agree(need(0x83))),
      () => object('86', this.prove(need(0x85))),
    ][step - 1]!();
    this.step = step + 1;
    return object('7c', answer);
  }

  private encryptNonce() {
    this.nonce = this.options.secrets?.nonce ?? crypto.getRandomValues(new Uint8Array(16));
    return cbc(derive(this.options.password, 3), ZERO_IV, { disablePadding: true }).encrypt(this.nonce);
  }

  private point(bytes: Uint8Array) {
    try {
      return this.curve.Point.fromBytes(bytes);
    } catch {
      throw new Refusal(AUTHENTICATION_FAILED);
    }
  }

  private map(terminalKey: Uint8Array) {
    const { Point, utils } = this.curve;
    this.mappingKey = bytesToNumberBE(this.options.secrets?.mapping ?? utils.randomSecretKey());
    const shared = this.point(terminalKey).multiply(this.mappingKey);
    // The terminal reaches the same generator only with the same nonce, and so with the right
    // password. A wrong one shows no earlier than at the tokens of step four.
    this.generator = Point.BASE.multiply(bytesToNumberBE(this.nonce)).add(shared);
    return Point.BASE.multiply(this.mappingKey).toBytes(false);
  }

  private agree(terminalKey: Uint8Array) {
    const secret = bytesToNumberBE(this.options.secrets?.ephemeral ?? this.curve.utils.randomSecretKey());
    // Only the x coordinate enters the keys, at a fixed 32 bytes so that leading zeros are kept.
    const shared = numberToBytesBE(this.point(terminalKey).multiply(secret).toAffine().x, 32);
    this.keys = { encryption: derive(shared, 1), mac: derive(shared, 2) };
    this.peerKey = terminalKey;
    this.ownKey = this.generator.multiply(secret).toBytes(false);
    return this.ownKey;
  }

  /**
   * Each token is a MAC over the other side's public key: the terminal's must cover the card's
   * key, and the answer covers the terminal's.
   */
  private prove(terminalToken: Uint8Array) {
    const keys = this.keys!;
    const token = (key: Uint8Array) =>
      cmac(object('7f49', object('06', hexToBytes(PACE_AES_128)), object('86', key)), keys.mac).slice(0, 8);
    if (bytesToHex(terminalToken) !== bytesToHex(token(this.ownKey)))
      throw new Refusal(AUTHENTICATION_FAILED);
    this.channel = keys;
    this.counter = 0n;
    return token(this.peerKey);
  }

  private protectedAnswer(command: Uint8Array): Uint8Array {
    const { channel } = this;
    if (!channel) throw new Refusal(NO_SECURE_MESSAGING);
    // Reads the counter when called, so the same function checks the command and, after the second
    // increment, seals the answer. The cipher below does likewise for its IV.
    const mac = (...parts: Uint8Array[]) =>
      cmac(pad(concatBytes(numberToBytesBE(this.counter, 16), ...parts)), channel.mac).slice(0, 8);
    const cipher = () => {
      const iv = cbc(channel.encryption, ZERO_IV, { disablePadding: true }).encrypt(
        numberToBytesBE(this.counter, 16),
      );
      return cbc(channel.encryption, iv, { disablePadding: true });
    };

    this.counter += 1n;
    const header = command.slice(0, 4);
    const body = command.slice(5, 5 + command[4]!);
    const objects = objectsOf(body);
    // The MAC object closes the body with 10 bytes: tag, length and 8 bytes of MAC. What stands
    // before it was signed.
    const signed = body.slice(0, body.length - 10);
    const valid = bytesToHex(objects.get(0x8e) ?? ZERO_IV) === bytesToHex(mac(pad(header), signed));
    // The 6 are four header bytes, the length byte and one closing byte. A missing MAC was
    // compared as 16 bytes against 8, so it cannot match.
    if (!valid || command.length !== body.length + 6) {
      this.channel = null;
      throw new Refusal(SECURITY_OBJECTS_WRONG);
    }
    const encrypted = objects.get(0x87);
    const plain = encrypted ? cipher().decrypt(encrypted.slice(1)) : new Uint8Array();
    // The last 0x80 is where the padding begins. Without data the search gives -1, which is raised
    // to 0.
    const data = plain.slice(0, Math.max(0, plain.lastIndexOf(0x80)));

    let answer: Uint8Array = new Uint8Array();
    let status = OK;
    // A refused file becomes a status inside the sealed answer, so the channel stays open.
    try {
      answer = this.execute(header[1]!, header[2]!, header[3]!, data, objects.get(0x97)?.[0], true);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      status = error.status;
    }

    this.counter += 1n;
    this.answers += 1;
    const content = concatBytes(
      answer.length > 0 ? object('87', Uint8Array.of(1), cipher().encrypt(pad(answer))) : answer,
      object('99', hexToBytes(status)),
    );
    const seal = mac(content);
    if (this.answers === this.options.corrupted) seal[0]! ^= 1;
    return concatBytes(content, object('8e', seal), hexToBytes(status));
  }

  private execute(
    ins: number,
    p1: number,
    p2: number,
    data: Uint8Array,
    expected: number | undefined,
    secured: boolean,
  ): Uint8Array {
    if (ins === 0xa4) {
      if (p1 !== 0x04 || bytesToHex(data) !== APPLICATION) throw new Refusal(FILE_NOT_FOUND);
      this.inApplication = true;
      this.file = null;
      return new Uint8Array();
    }
    if (ins !== 0xb0) throw new Refusal(WRONG_INSTRUCTION);
    let offset = p2;
    // With its top bit set, p1 names a file in its low five bits: 0x9c opens file 28. Otherwise
    // both bytes are the offset: 0x01 and 0x10 read from 272.
    if (p1 & 0x80) this.open(p1 & 0x1f, secured);
    else offset += p1 * 256;
    if (!this.file) throw new Refusal(SECURITY_NOT_SATISFIED);
    if (offset >= this.file.length) throw new Refusal(OFFSET_BEYOND_END);
    // An expected length of 0 or none means 256. With the default buffer a protected answer then
    // brings 223 bytes, and the terminal has to read on from there.
    const length = Math.min(expected || 256, secured ? (this.options.buffer ?? 223) : 256);
    return this.file.slice(offset, offset + length);
  }

  private open(id: number, secured: boolean) {
    // Cleared first, so that after a refused opening the former file cannot be read on.
    this.file = null;
    if (!this.inApplication) {
      if (id !== FILE_CARD_ACCESS) throw new Refusal(FILE_NOT_FOUND);
      this.file = this.cardAccess();
      return;
    }
    if (!secured) throw new Refusal(SECURITY_NOT_SATISFIED);
    const refusal = this.options.refused?.[id];
    if (refusal) throw new Refusal(refusal);
    const file = this.options.files[id];
    if (!file) throw new Refusal(FILE_NOT_FOUND);
    this.file = file;
  }

  /** Chip authentication comes first, as on real cards; the reader must pass it over. */
  private cardAccess() {
    const integer = (value: number) => object('02', Uint8Array.of(value));
    return object(
      '31',
      object('30', object('06', hexToBytes('04007f00070202030202')), integer(2)),
      object('30', object('06', hexToBytes(PACE_AES_128)), integer(2), integer(this.parameterId)),
    );
  }
}
