import { bytesToNumberBE } from '@noble/curves/utils.js';

import { random } from '@/shared/native-safe/random';

import { aesCmac, aesDecryptCbc } from './aes';
import { type Log, sendApdu } from './apdu';
import { concat, equalBytes } from './bytes';
import { type Curve, curveOf } from './curves';
import { deriveKcan, kdf, KEY_ENCRYPTION, KEY_MAC } from './kdf';
import { encodeOid } from './oid';
import { DEFAULT_PACE_INFO, type PaceInfo } from './paceInfo';
import { encodeTlv, parseTlv } from './tlv';

/** The secure channel of one chip read. Every command and answer moves the counter on. */
export interface SesionSegura {
  ksEnc: Uint8Array;
  ksMac: Uint8Array;
  ssc: Uint8Array;
}

const DYNAMIC_AUTHENTICATION = 0x7c;
const CHAINED = 0x10;
const LAST = 0x00;

function generalAuthenticate(cla: number, tag?: number, value?: Uint8Array) {
  const data = encodeTlv([DYNAMIC_AUTHENTICATION], tag && value ? encodeTlv([tag], value) : new Uint8Array());
  return concat(Uint8Array.of(cla, 0x86, 0, 0, data.length), data, Uint8Array.of(0));
}

function objectOf(answer: Uint8Array, tag: number, missing: string): Uint8Array {
  const [template] = answer[0] === DYNAMIC_AUTHENTICATION ? parseTlv(answer) : [];
  const found = template?.children?.find((object) => object.tag === tag);
  if (!found) throw new Error(missing);
  return found.value;
}

/** What one side proves to know: a MAC over the other side's ephemeral key. */
function authenticationToken(ksMac: Uint8Array, oid: Uint8Array, publicKey: Uint8Array) {
  const input = encodeTlv([0x7f, 0x49], concat(encodeTlv([0x06], oid), encodeTlv([0x86], publicKey)));
  return aesCmac(ksMac, input).subarray(0, 8);
}

const randomScalar = (curve: Curve) => curve.scalar(random.bytes(48));

/** Opens the secure channel with the access number printed on the card (ICAO Doc 9303 part 11). */
export const executePace = (can: string, log: Log, info?: PaceInfo | null): Promise<SesionSegura> =>
  agreeKeys(deriveKcan(can), log, info ?? DEFAULT_PACE_INFO, randomScalar);

/**
 * Generic mapping over elliptic curves. A phone needs up to a third of a second for each multiplication, so two of the
 * five are done while the card works on a command: those answers are awaited a line later than they are asked for.
 */
export async function agreeKeys(
  passwordKey: Uint8Array,
  log: Log,
  { oid, parameterId, curveName }: PaceInfo,
  newScalar: (curve: Curve) => bigint,
): Promise<SesionSegura> {
  log(`PACE: ${curveName} (paramId=${parameterId})`);
  const curve = curveOf(parameterId);
  if (!curve) throw new Error(`Unsupported curve parameterId: ${parameterId}`);
  const send = (command: Uint8Array, label: string) => sendApdu(command, log, label);

  const protocol = encodeOid(oid);
  const environment = concat(encodeTlv([0x80], protocol), Uint8Array.of(0x83, 1, 2, 0x84, 1, parameterId));
  await send(concat(Uint8Array.of(0x00, 0x22, 0xc1, 0xa4, environment.length), environment), 'MSE:Set AT');

  const nonceAnswer = send(generalAuthenticate(CHAINED), 'GA Step 1');
  const mappingScalar = newScalar(curve);
  const mappingKey = curve.base.multiply(mappingScalar).toBytes(false);
  const encryptedNonce = objectOf(await nonceAnswer, 0x80, 'GA Step 1: no encrypted nonce in response');
  const nonce = aesDecryptCbc(passwordKey, new Uint8Array(16), encryptedNonce);
  log('Mapping nonce...');

  const mappingAnswer = send(generalAuthenticate(CHAINED, 0x81, mappingKey), 'GA Step 2');
  const noncePoint = curve.base.multiply(bytesToNumberBE(nonce));
  const cardMappingKey = objectOf(await mappingAnswer, 0x82, 'GA Step 2: no card PK in response');
  const generator = noncePoint.add(curve.decode(cardMappingKey).multiply(mappingScalar));
  log('Key agreement...');

  const ephemeralScalar = newScalar(curve);
  const ephemeralKey = generator.multiply(ephemeralScalar).toBytes(false);
  const agreementAnswer = await send(generalAuthenticate(CHAINED, 0x83, ephemeralKey), 'GA Step 3');
  const cardEphemeralKey = objectOf(agreementAnswer, 0x84, 'GA Step 3: no card PK2 in response');
  const sharedPoint = curve.decode(cardEphemeralKey).multiply(ephemeralScalar).toBytes(false);
  const sharedSecret = sharedPoint.subarray(1, 33);
  const ksEnc = kdf(sharedSecret, KEY_ENCRYPTION);
  const ksMac = kdf(sharedSecret, KEY_MAC);
  log('Mutual auth...');

  const token = authenticationToken(ksMac, protocol, cardEphemeralKey);
  const tokenAnswer = await send(generalAuthenticate(LAST, 0x85, token), 'GA Step 4');
  const cardToken = objectOf(tokenAnswer, 0x86, 'GA Step 4: no card auth token');
  const expected = authenticationToken(ksMac, protocol, ephemeralKey);
  // Whoever sends our own key and token back proves nothing.
  if (!equalBytes(cardToken.subarray(0, 8), expected) || equalBytes(cardEphemeralKey, ephemeralKey))
    throw new Error('GA Step 4: Card authentication FAILED - token mismatch');
  log('PACE OK - secure channel established');
  return { ksEnc, ksMac, ssc: new Uint8Array(16) };
}
