import type { NfcManager } from '@/shared/native-safe/nfc-manager';

/** Loads the phone's NFC on first use. A build without it fails here, which counts as no answer. */
async function preguntar<T>(pregunta: (nfc: NfcManager) => Promise<T>, sinRespuesta: T): Promise<T> {
  try {
    const { nfcManager } = await import('@/shared/native-safe/nfc-manager');
    return await pregunta(nfcManager);
  } catch {
    return sinRespuesta;
  }
}

export const nfcSoportado = () => preguntar((nfc) => nfc.isSupported(), false);

/** Null when the phone does not say. */
export const nfcActivado = () => preguntar<boolean | null>((nfc) => nfc.isEnabled(), null);

export const abrirAjustesNfc = () => preguntar((nfc) => nfc.goToNfcSetting(), false);

/** Readies the phone for reading cards; false when it cannot. */
export const prepararNfc = () =>
  preguntar(async (nfc) => {
    if (!(await nfc.isSupported())) return false;
    await nfc.start();
    return true;
  }, false);
