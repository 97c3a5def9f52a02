import { Platform } from 'react-native';
import NfcLibrary, { NfcAdapter, NfcError, NfcTech } from 'react-native-nfc-manager';

import { appConfig } from '../app-config';
import { CONTACTO_PERDIDO, LECTURA_CANCELADA, TARJETA_NO_LEIDA } from './mensajes';
import type { NfcManager } from './types';

export type { NfcManager } from './types';

/**
 * Reader mode without the search for stored messages: the card is free for our commands at once. While the app
 * computes between two commands the phone must not take the card for gone, hence the slow presence check.
 */
const ANDROID = {
  isReaderModeEnabled: true,
  readerModeFlags:
    NfcAdapter.FLAG_READER_NFC_A | NfcAdapter.FLAG_READER_NFC_B | NfcAdapter.FLAG_READER_SKIP_NDEF_CHECK,
  readerModeDelay: 1000,
};
const IPHONE = { alertMessage: 'Acerca el DNI a la parte superior del iPhone' };

const SELECT_MASTER_FILE = [0x00, 0xa4, 0x00, 0x0c, 0x02, 0x3f, 0x00];

/** Not every edition may use NFC. Android would end one that tries all the same, and an iPhone fail every reading. */
const permitted = appConfig.extra.readsCards === true;

/** The library's own failures carry English texts, or none. */
const failWith = (text: string) => (error: unknown) => {
  throw new Error(error instanceof NfcError.UserCancel ? LECTURA_CANCELADA : text);
};

export const nfcManager: NfcManager = {
  isSupported: async () => permitted && (await NfcLibrary.isSupported(NfcTech.IsoDep)),
  isEnabled: () => NfcLibrary.isEnabled(),
  goToNfcSetting: async () => Platform.OS === 'android' && NfcLibrary.goToNfcSetting(),
  start: () => NfcLibrary.start(),
  async requestIsoDep() {
    const options = { ...ANDROID, ...IPHONE };
    const connected = await NfcLibrary.requestTechnology(NfcTech.IsoDep, options).catch(
      failWith(TARJETA_NO_LEIDA),
    );
    if (!connected) throw new Error(TARJETA_NO_LEIDA);
    // An iPhone has already opened the application by which it knew the card; reading begins above it.
    if (Platform.OS === 'ios') await NfcLibrary.isoDepHandler.transceive(SELECT_MASTER_FILE).catch(() => {});
  },
  hasTag: async () => Boolean(await NfcLibrary.getTag({ readNdef: false }).catch(() => null)),
  // An iPhone has a limit of its own, and the library no such function for it.
  setTimeout: async (milliseconds) => {
    if (Platform.OS === 'android') await NfcLibrary.setTimeout(milliseconds);
  },
  transceive: (command) => NfcLibrary.isoDepHandler.transceive(command).catch(failWith(CONTACTO_PERDIDO)),
  cancelTechnologyRequest: () => NfcLibrary.cancelTechnologyRequest(),
};
