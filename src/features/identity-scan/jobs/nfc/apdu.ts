import { nfcManager } from '@/shared/native-safe/nfc-manager';

import { bytesToHex } from './bytes';

export type Log = (line: string) => void;

interface Answer {
  data: Uint8Array;
  ok: boolean;
  /** SW1 and SW2 as four hexadecimal digits. */
  status: string;
}

/** One command and its answer, whatever the card says. */
export async function exchange(command: Uint8Array): Promise<Answer> {
  const answer = Uint8Array.from(await nfcManager.transceive(Array.from(command)));
  const statusWord = answer.subarray(-2);
  return { data: answer.subarray(0, -2), ok: statusWord[0] === 0x90, status: bytesToHex(statusWord) };
}

/** A command without secure messaging that the card must accept. */
export async function sendApdu(command: Uint8Array, log: Log, label: string): Promise<Uint8Array> {
  const { data, ok, status } = await exchange(command);
  if (ok) return data;
  log(`${label}: SW=${status} FAIL`);
  throw new Error(`${label} failed: SW=${status}`);
}
