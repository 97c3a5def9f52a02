/** Loaded on first use. A build without the phone's NFC library fails here, which counts as a phone without NFC. */
const puente = async () => (await import('@/shared/native-safe/nfc-manager')).nfcManager;

const salvo = <T>(respuesta: Promise<T>, fallo: T) => respuesta.catch(() => fallo);

export const nfcSoportado = (): Promise<boolean> =>
  salvo(
    puente().then((nfc) => nfc.isSupported()),
    false,
  );

/** Null when the phone does not say. */
export const nfcActivado = (): Promise<boolean | null> =>
  salvo<boolean | null>(
    puente().then((nfc) => nfc.isEnabled()),
    null,
  );

export const abrirAjustesNfc = (): Promise<boolean> =>
  salvo(
    puente().then((nfc) => nfc.goToNfcSetting()),
    false,
  );

/** Readies the phone for reading cards; false when it cannot. */
export const prepararNfc = (): Promise<boolean> =>
  salvo(
    puente().then(async (nfc) => {
      if (!(await nfc.isSupported())) return false;
      await nfc.start();
      return true;
    }),
    false,
  );
