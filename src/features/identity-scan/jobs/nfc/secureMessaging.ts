/*
 * Sends one command to the chip with its data encrypted and the whole authenticated, then checks
 * and decrypts the answer. Everything hangs on the send counter in the session: it feeds both the
 * initial vector and the MAC, and is raised once for the command and once for the answer. The
 * session is changed in place, so commands on one session must run one after another.
 */
import { aesCmac, aesDecryptCbc, aesEncryptCbc } from './aes';
import { exchange, type Log } from './apdu';
import { concat, equalBytes, padIso9797M2 } from './bytes';
import type { SesionSegura } from './pace';
import { encodeTlv, tlvElements } from './tlv';

const ENCRYPTED_DATA = 0x87;
const EXPECTED_LENGTH = 0x97;
const STATUS = 0x99;
const MAC = 0x8e;
const SECURED = 0x0c;

/**
 * Adds one to a big-endian number in place. A byte that wraps to 0 carries to the one before it:
 * 00 ff becomes 01 00.
 */
function countOn(ssc: Uint8Array) {
  for (let i = ssc.length - 1; i >= 0; i--) {
    ssc[i] = (ssc[i]! + 1) & 0xff;
    if (ssc[i] !== 0) return;
  }
}

/**
 * The counter encrypted under the session key, so it must be taken after the counter has moved.
 */
const initialVector = ({ ksEnc, ssc }: SesionSegura) => aesEncryptCbc(ksEnc, new Uint8Array(16), ssc);

const macOf = ({ ksMac, ssc }: SesionSegura, ...parts: Uint8Array[]) =>
  aesCmac(ksMac, padIso9797M2(concat(ssc, ...parts))).subarray(0, 8);

/**
 * Walks back over the zeros to the 80 mark: 41 42 80 00 gives 41 42. Data without the mark comes
 * back whole.
 */
function unpad(data: Uint8Array): Uint8Array {
  let end = data.length - 1;
  while (data[end] === 0) end -= 1;
  return data[end] === 0x80 ? data.subarray(0, end) : data;
}

/** The data objects of an answer; nothing unless its MAC belongs to the counter as it stands. */
function verified(answer: Uint8Array, session: SesionSegura) {
  const objects = [...tlvElements(answer)];
  const find = (tag: number) => objects.find((object) => object.tag === tag);
  // The MAC covers these objects with their tags and lengths, encrypted data before status.
  const signed = [find(ENCRYPTED_DATA), find(STATUS)].flatMap((object) => object?.whole ?? []);
  const mac = find(MAC);
  if (!mac || !equalBytes(mac.value, macOf(session, ...signed))) return null;
  return { encrypted: find(ENCRYPTED_DATA)?.value };
}

/** A command under secure messaging. Gives the answer's data in the clear; fails when the card refuses. */
export async function sendSecureApdu(
  cla: number,
  ins: number,
  p1: number,
  p2: number,
  data: Uint8Array | null,
  expectedLength: number | null,
  session: SesionSegura,
  log: Log,
  label: string,
): Promise<Uint8Array> {
  // Must come first, since the initial vector and the MAC below both read the new value.
  countOn(session.ssc);
  const header = Uint8Array.of(cla | SECURED, ins, p1, p2);
  const encrypted = data && aesEncryptCbc(session.ksEnc, initialVector(session), padIso9797M2(data));
  // The byte 1 ahead of the ciphertext tells how the data was padded. An expected length of 256 is
  // sent as 0.
  const body = concat(
    encrypted ? encodeTlv([ENCRYPTED_DATA], concat(Uint8Array.of(1), encrypted)) : new Uint8Array(),
    expectedLength === null ? new Uint8Array() : Uint8Array.of(EXPECTED_LENGTH, 1, expectedLength & 0xff),
  );
  // The header is padded to a block by itself before the body joins it; macOf then pads the whole
  // once more.
  const mac = encodeTlv([MAC], macOf(session, padIso9797M2(header), body));
  const length = body.length + mac.length;
  const answer = await exchange(concat(header, Uint8Array.of(length), body, mac, Uint8Array.of(0)));

  // The card counts an answer that it signed, a refusal too. A bare refusal it has not counted.
  const counted = { ...session, ssc: session.ssc.slice() };
  countOn(counted.ssc);
  const content = verified(answer.data, counted);
  // Copied into the array the session already holds, so the caller's next command counts on from
  // here. Decryption below needs this value too.
  if (answer.ok || content) session.ssc.set(counted.ssc);

  if (!answer.ok) {
    log(`SM ${label}: SW=${answer.status} FAIL`);
    throw new Error(`SM ${label} failed: SW=${answer.status}`);
  }
  if (!content) throw new Error(`SM ${label} failed: wrong MAC in the answer`);
  if (!content.encrypted) return new Uint8Array();
  return unpad(aesDecryptCbc(session.ksEnc, initialVector(session), content.encrypted.subarray(1)));
}
