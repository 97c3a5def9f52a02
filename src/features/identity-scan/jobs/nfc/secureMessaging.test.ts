/*
 * Runs sendSecureApdu against a mocked NFC manager with fixed keys and recorded answers. Each case
 * sets a send counter, queues the card's answer, and then checks the result or the error together
 * with the counter that is left in the session. The counter matters as much as the data, since the
 * MAC of the next message depends on it.
 */
import { hexToBytes as hex } from '@noble/hashes/utils.js';

import { nfcManager } from '@/shared/native-safe/nfc-manager';

import { bytesToHex } from './bytes';
import type { SesionSegura } from './pace';
import { sendSecureApdu } from './secureMessaging';

jest.mock('@/shared/native-safe/nfc-manager', () => ({ nfcManager: { transceive: jest.fn() } }));

const transceive = jest.mocked(nfcManager.transceive);
const APPLICATION = hex('a0000002471001');
/**
 * A status object 99 with 6a82 and its MAC object 8e, followed by the bare status word. The MAC
 * fits only when the answer is counted as number 4.
 */
const SIGNED_REFUSAL = '99026a828e088afbb7ea493b53f26a82';

/**
 * Builds new arrays on each call, because sending changes the counter in place; 16 bytes are
 * written as 32 hex digits.
 */
const session = (counter: number): SesionSegura => ({
  ksEnc: hex('f5f0e35c0d7161ee6724ee513a0d9a7f'),
  ksMac: hex('fe251c7858b356b24514b3bd5f4297d1'),
  ssc: hex(counter.toString(16).padStart(32, '0')),
});
const answerWith = (answer: string) => transceive.mockResolvedValueOnce(Array.from(hex(answer)));
const read = (channel: SesionSegura) =>
  sendSecureApdu(0x00, 0xb0, 0x81, 0x00, null, 0, channel, () => {}, 'EF.DG1 (header)');

// Also drops queued answers, so that one left over cannot reach the next case.
beforeEach(() => transceive.mockReset());

it('protects commands and reads answers as the standard does', async () => {
  const channel = session(0);
  answerWith('990290008e08bea7b381c494a0799000');
  await expect(
    sendSecureApdu(0x00, 0xa4, 0x04, 0x0c, APPLICATION, null, channel, () => {}, 'SELECT eMRTD'),
  ).resolves.toEqual(new Uint8Array());
  answerWith('871101bf6cf789c4ffb313efffb295b4aa1673990290008e0810e19341045c49ae9000');
  await expect(read(channel)).resolves.toEqual(hex('4142'));
  // The class byte 00 goes out as 0c. The length 1d is 29: 19 bytes of encrypted data object and
  // 10 of MAC object.
  expect(transceive.mock.calls.map(([command]) => bytesToHex(Uint8Array.from(command)))).toEqual([
    '0ca4040c1d871101752f676b09fac86a87d632749a49c7cc8e08c18ba1fce707bd9f00',
    '0cb081000d9701008e0821a5990e8b0f429a00',
  ]);
  // Two commands and two answers, each counted once.
  expect(channel).toEqual(session(4));
});

// All cases start at 2 and the command makes it 3. The answer makes it 4 when it succeeds or
// carries a valid MAC, so even a successful answer with a wrong MAC is counted, though its data is
// refused.
it.each([
  ['counts a refusal that the card has signed', SIGNED_REFUSAL, 4, 'SM EF.DG1 (header) failed: SW=6a82'],
  ['does not count a bare refusal', '6982', 3, 'SM EF.DG1 (header) failed: SW=6982'],
  [
    'does not count a refusal with a wrong MAC',
    SIGNED_REFUSAL.replace('8afb', '8afc'),
    3,
    'SM EF.DG1 (header) failed: SW=6a82',
  ],
  [
    'refuses data with a wrong MAC',
    '871101bf6cf789c4ffb313efffb295b4aa1673990290008e0810e19341045c49af9000',
    4,
    /wrong MAC/,
  ],
  ['refuses data without a MAC', '871101bf6cf789c4ffb313efffb295b4aa1673990290009000', 4, /wrong MAC/],
])('%s', async (_, answer, counter, message) => {
  const channel = session(2);
  answerWith(answer);
  await expect(read(channel)).rejects.toThrow(message);
  expect(channel).toEqual(session(counter));
});

it('carries the counter over to its higher bytes', async () => {
  const channel = session(0xffff);
  answerWith('6982');
  await expect(read(channel)).rejects.toThrow();
  expect(channel).toEqual(session(0x10000));
});
