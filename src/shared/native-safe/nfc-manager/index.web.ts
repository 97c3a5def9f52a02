/*
 * Answers for a browser without card reading: the yes-or-no questions give false, ending a session
 * does nothing, and starting, requesting, setting the timeout or sending a command rejects.
 */
import type { NfcManager } from './types';

export type { NfcManager } from './types';

const notAvailable = () => Promise.reject(new Error('A browser cannot read cards'));

export const nfcManager: NfcManager = {
  isSupported: async () => false,
  isEnabled: async () => false,
  goToNfcSetting: async () => false,
  start: notAvailable,
  requestIsoDep: notAvailable,
  hasTag: async () => false,
  setTimeout: notAvailable,
  transceive: notAvailable,
  cancelTechnologyRequest: async () => {},
};
