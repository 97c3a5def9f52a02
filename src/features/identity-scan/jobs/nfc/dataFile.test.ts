/*
 * Reads files from a simulated identity card through the real PACE and secure messaging code.
 * openCard joins nfcManager.transceive to an IdCard, opens the session and selects the
 * application. The tests then count commands and compare the bytes and the log lines.
 */
import { utf8ToBytes } from '@noble/hashes/utils.js';

import { nfcManager } from '@/shared/native-safe/nfc-manager';
import { cardFiles } from '@/shared/native-safe/nfc-manager/cardFiles.e2e';
import { type CardOptions, IdCard } from '@/shared/native-safe/nfc-manager/idCard.e2e';

import { isComplete, readDataFile } from './dataFile';
import { executePace } from './pace';
import { sendSecureApdu } from './secureMessaging';

jest.mock('@/shared/native-safe/nfc-manager', () => ({ nfcManager: { transceive: jest.fn() } }));
// The session needs random numbers, which the web module supplies here in place of the native one.
jest.mock('@/shared/native-safe/random', () => jest.requireActual('@/shared/native-safe/random/index.web'));

/** A file that declares `size` bytes in all. */
const file = (size: number) =>
  Uint8Array.of(0x75, 0x82, (size - 4) >> 8, (size - 4) & 0xff, ...new Array(size - 4).fill(7));

async function openCard(options: Partial<CardOptions>) {
  // The password must be the one given to executePace below, though options may replace it.
  const card = new IdCard({ password: utf8ToBytes('123456'), files: {}, ...options });
  jest
    .mocked(nfcManager.transceive)
    .mockImplementation(async (command) => Array.from(card.answer(Uint8Array.from(command))));
  const session = await executePace('123456', () => {});
  const application = Uint8Array.of(0xa0, 0, 0, 2, 0x47, 0x10, 0x01);
  // The selection already travels under the session, so it must follow PACE and come before the
  // first read.
  await sendSecureApdu(0x00, 0xa4, 0x04, 0x0c, application, null, session, () => {}, 'SELECT eMRTD');
  // Forgets the commands spent on opening, so the tests count only those of reading; the card goes
  // on answering.
  jest.mocked(nfcManager.transceive).mockClear();
  const log: string[] = [];
  const read = (id: number, maximum?: number) =>
    readDataFile(id, session, (line) => log.push(line), `EF.DG${id}`, maximum);
  return { read, log };
}

it('reads a short file with one command', async () => {
  const files = cardFiles({ mrz: 'I'.repeat(90) });
  const { read, log } = await openCard({ files });
  await expect(read(1)).resolves.toEqual(files[1]);
  expect(nfcManager.transceive).toHaveBeenCalledTimes(1);
  // A file that fits in one answer leaves no progress lines.
  expect(log).toEqual([]);
});

it('reads a long file in chunks and tells how far it is', async () => {
  const { read, log } = await openCard({ files: { 2: file(15_000) }, buffer: 230 });
  await expect(read(2, 20_000)).resolves.toEqual(file(15_000));
  // The numbers fit a first answer of 230 bytes, 73 of 200 and a last one of 170, which make
  // 15000.
  expect(nfcManager.transceive).toHaveBeenCalledTimes(1 + 74);
  // Progress is told about every 2000 bytes and not for each chunk, with rounded percentages: 2030
  // of 15000 is 13.5, told as 14.
  expect(log).toEqual([
    'EF.DG2: 2030/15000 bytes (14%)',
    ...[4030, 6030, 8030, 10030, 12030, 14030].map((held) =>
      expect.stringContaining(`EF.DG2: ${held}/15000`),
    ),
    'EF.DG2: 14830/15000 bytes (99%)',
    'EF.DG2: 15000 bytes complete',
  ]);
});

it('gives the beginning of a file above the maximum, and knows that it is not all', async () => {
  const { read } = await openCard({ files: { 2: file(25_000), 11: file(500) } });
  const beginning = await read(2, 20_000);
  // The 25,000 bytes exceed the maximum of 20,000, so reading ends with the 223 bytes of the first
  // answer and is not filled up to the maximum.
  expect([beginning.length, isComplete(beginning)]).toEqual([223, false]);
  expect(isComplete(await read(11))).toBe(true);
});

it('reads on after a file that the card refuses', async () => {
  const { read } = await openCard({ files: { 1: file(400) }, refused: { 2: '6982' } });
  await expect(read(2)).rejects.toThrow('SM EF.DG2 (header) failed: SW=6982');
  // The same session serves the second read, so a refusal must leave both sides in step.
  await expect(read(1)).resolves.toEqual(file(400));
});
