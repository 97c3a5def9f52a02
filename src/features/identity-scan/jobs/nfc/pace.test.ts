/*
 * Tests the key agreement against `IdCard`, a simulated card that answers through the mocked
 * `transceive`. With the secrets of a published example fixed on both sides, keys and commands can
 * be compared byte by byte; further tests check the curve arithmetic alone and a run with random
 * scalars on each curve. The refusals change one answer of an otherwise honest card, or replace
 * the card altogether, and expect the message of the step that notices.
 */
import { bytesToNumberBE } from '@noble/curves/utils.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { hexToBytes as hex, utf8ToBytes } from '@noble/hashes/utils.js';

import { nfcManager } from '@/shared/native-safe/nfc-manager';
import { type CardOptions, IdCard } from '@/shared/native-safe/nfc-manager/idCard.e2e';

import { bytesToHex } from './bytes';
import { curveOf } from './curves';
import { kdf } from './kdf';
import { agreeKeys, executePace } from './pace';
import { DEFAULT_PACE_INFO } from './paceInfo';

jest.mock('@/shared/native-safe/nfc-manager', () => ({ nfcManager: { transceive: jest.fn() } }));
jest.mock('@/shared/native-safe/random', () => jest.requireActual('@/shared/native-safe/random/index.web'));

const transceive = jest.mocked(nfcManager.transceive);
const sent = () => transceive.mock.calls.map(([command]) => bytesToHex(Uint8Array.from(command)));
const answers = () =>
  Promise.all(transceive.mock.results.map(async ({ value }) => bytesToHex(Uint8Array.from(await value))));

/** Puts a card on the phone; `tamper` changes its answer to one command. */
function present(options: Partial<CardOptions>, tamper: Record<number, (answer: number[]) => number[]> = {}) {
  const card = new IdCard({ password: utf8ToBytes('123456'), files: {}, ...options });
  let count = 0;
  transceive.mockImplementation(async (command) => {
    const answer = Array.from(card.answer(Uint8Array.from(command)));
    // Commands count from 1: the first is MSE:Set AT, and 2 to 5 are the steps GA 1 to 4. An
    // answer without an entry in `tamper` passes unchanged.
    return tamper[++count]?.(answer) ?? answer;
  });
}

beforeEach(() => transceive.mockReset());

it('agrees with the worked example of ICAO Doc 9303 part 11', async () => {
  // The example's password comes from the machine readable zone, not from an access number.
  // `executePace` would derive another key and draw random scalars, so the test calls `agreeKeys`
  // directly.
  const password = sha1(utf8ToBytes('T22000129364081251010318'));
  const passwordKey = kdf(password, 3);
  expect(bytesToHex(passwordKey)).toBe('89ded1b26624ec1e634c1989302849dd');
  present({
    password,
    secrets: {
      nonce: hex('3f00c4d39d153f2b2a214a078d899b22'),
      mapping: hex('498ff49756f2dc1587840041839a85982be7761d14715fb091efa7bce9058560'),
      ephemeral: hex('107cf58696ef6155053340fd633392ba81909df7b9706f226f32086c7aff974a'),
    },
  });
  // The order counts: `agreeKeys` takes the mapping scalar first and the ephemeral one second.
  const scalars = [
    '7f4ef07b9ea82fd78ad689b38d0bc78cf21f249d953bc46f4c6e19259c010f99',
    'a73fb703ac1436a18e0cfa5abb3f7bec7a070e7a6788486bee230c4a22762595',
  ].map((scalar) => bytesToNumberBE(hex(scalar)));
  const session = await agreeKeys(
    passwordKey,
    () => {},
    DEFAULT_PACE_INFO,
    () => scalars.shift()!,
  );

  expect(bytesToHex(session.ksEnc)).toBe('f5f0e35c0d7161ee6724ee513a0d9a7f');
  expect(bytesToHex(session.ksMac)).toBe('fe251c7858b356b24514b3bd5f4297d1');
  expect(session.ssc).toEqual(new Uint8Array(16));
  // 0x12 = 18 bytes follow the length: 12 for the protocol with its header, 3 for the password
  // reference and 3 for the curve, 0x0d = 13.
  expect(sent()[0]).toBe('0022c1a412800a04007f0007020204020283010284010d');
  expect(sent()[1]).toBe('10860000027c0000');
  // The lengths nest: a point of 0x41 = 65 bytes (04, x and y), 0x43 with its header, 0x45 with
  // the outer one. Class 0x10 marks a chained command; the last step below goes out with 00.
  expect(sent()[2]).toMatch(
    /^10860000457c438141047acf3efc982ec45565a4b155129efbc74650dcbfa6362d896fc70262e0c2cc5e/,
  );
  expect(sent()[4]).toBe('008600000c7c0a8508c2b0bd78d94ba86600');
  expect((await answers())[1]).toBe('7c12801095a3a016522ee98d01e76cb6b98b42c39000');
  expect((await answers())[4]).toBe('7c0a86083abb9674bce93c089000');
});

it('maps the generator and derives the keys of that example', () => {
  const { base } = curveOf(13)!;
  const terminal = 0x7f4ef07b9ea82fd78ad689b38d0bc78cf21f249d953bc46f4c6e19259c010f99n;
  const chip = 0x498ff49756f2dc1587840041839a85982be7761d14715fb091efa7bce9058560n;
  // The mapping of `agreeKeys` written out with both secrets known: nonce * G + (chip * terminal)
  // * G. It tells an error in the arithmetic from one in the messages.
  const generator = base
    .multiply(0x3f00c4d39d153f2b2a214a078d899b22n)
    .add(base.multiply(chip).multiply(terminal));
  expect(generator.x).toBe(0x8ced63c91426d4f0eb1435e7cb1d74a46723a0af21c89634f65a9ae87a9265e2n);
  // The x coordinate of the shared point alone, which `agreeKeys` cuts out as bytes 1 to 32.
  // Counter 1 gives the encryption key expected above.
  const secret = hex('28768d20701247dae81804c9e780ede582a9996db4a315020b2733197db84925');
  expect(bytesToHex(kdf(secret, 1))).toBe('f5f0e35c0d7161ee6724ee513a0d9a7f');
});

it('computes on P-256 as RFC 5903 does', () => {
  const { base, decode } = curveOf(12)!;
  const mine = 0xc88f01f510d9ac3f70a292daa2316de544e9aab8afe84049c62a9c57862d1433n;
  const theirs = 0xc6ef9c5d78ae012a011164acb397ce2088685d8f06bf9be0b283ab46476bee53n;
  // Passes one public key through its uncompressed bytes, so that `decode` is tested too.
  const shared = decode(base.multiply(theirs).toBytes(false)).multiply(mine);
  expect(shared.x).toBe(0xd6840f6b42f6edafd13116e0e12565202fef8e9ece7dce03812464d04b9442den);
});

it.each([12, 13] as const)('opens the channel with the access number on curve %i', async (curve) => {
  const log: string[] = [];
  present({ curve });
  await executePace('123456', (line) => log.push(line), { ...DEFAULT_PACE_INFO, parameterId: curve });
  // The name is the same for both curves because only `parameterId` is replaced, and that alone
  // picks the curve.
  expect(log).toEqual([
    `PACE: BrainpoolP256r1 (paramId=${curve})`,
    'Mapping nonce...',
    'Key agreement...',
    'Mutual auth...',
    'PACE OK - secure channel established',
  ]);
});

describe('refuses', () => {
  // A success becomes "[object Object]", which matches none of the expected messages, so an
  // accepted card fails the test.
  const failure = (can = '123456') =>
    executePace(can, () => {}).then(String, (error: Error) => error.message);
  // Byte 2 is the tag of the inner object, after 7c and a length of one byte. With another tag
  // there, `objectOf` does not find what it looks for.
  const without = (tag: number) => (answer: number[]) => answer.with(2, tag);

  it('a curve it does not know, before any command', async () => {
    await expect(executePace('123456', () => {}, { ...DEFAULT_PACE_INFO, parameterId: 14 })).rejects.toThrow(
      'Unsupported curve parameterId: 14',
    );
    expect(transceive).not.toHaveBeenCalled();
  });

  it('a wrong access number', async () => {
    present({});
    expect(await failure('654321')).toBe('GA Step 4 failed: SW=6300');
  });

  // The number is the command whose answer changes. In the mapping key's answer x fills bytes 5 to
  // 36 and y begins at 37, so the bit flipped in byte 40 alters y and moves the point off the
  // curve. The short token has a single byte and must not pass as the beginning of a right one.
  it.each<[string, number, (answer: number[]) => number[], string | RegExp]>([
    ['no nonce', 2, without(0x90), 'GA Step 1: no encrypted nonce in response'],
    ['no mapping key', 3, without(0x90), 'GA Step 2: no card PK in response'],
    ['a mapping key off the curve', 3, (answer) => answer.with(40, answer[40]! ^ 1), /not on curve/],
    ['no ephemeral key', 4, without(0x90), 'GA Step 3: no card PK2 in response'],
    ['an answer of another kind', 5, (answer) => answer.with(0, 0x7d), 'GA Step 4: no card auth token'],
    [
      'a card that does not know the number',
      5,
      (answer) => answer.with(5, answer[5]! ^ 1),
      /token mismatch$/,
    ],
    ['a short token', 5, () => [0x7c, 0x03, 0x86, 0x01, 0x00, 0x90, 0x00], /token mismatch$/],
  ])('%s', async (_, step, change, message) => {
    present({}, { [step]: change });
    expect(await failure()).toEqual(typeof message === 'string' ? message : expect.stringMatching(message));
  });

  it('a mirror, which sends back what it gets', async () => {
    transceive.mockImplementation(async (command) => {
      if (command[1] === 0x22) return [0x90, 0x00];
      // Only the request for the nonce is 8 bytes long, as its template is empty. It gets a nonce
      // of 16 equal bytes.
      if (command.length === 8) return [0x7c, 0x12, 0x80, 0x10, ...new Array(16).fill(7), 0x90, 0x00];
      // Drops the header and the final length byte, then raises the inner tag by one: 81 becomes
      // 82, 83 becomes 84 and 85 becomes 86. Our own ephemeral key comes back as the card's, so
      // the returned token equals the expected one, and only the comparison of the two keys
      // refuses it.
      const data = command.slice(5, -1);
      return [...data.with(2, data[2]! + 1), 0x90, 0x00];
    });
    expect(await failure()).toMatch(/token mismatch$/);
  });
});
