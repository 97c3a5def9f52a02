import { nfcManager } from '@/shared/native-safe/nfc-manager';
import { LECTURA_CANCELADA } from '@/shared/native-safe/nfc-manager/mensajes';

const LIMITE_DE_UN_COMANDO = 15_000;

/** When the last session has ended. The phone loses a request for a card that is made before. */
let libre: Promise<void> = Promise.resolve();

export const tarjetaLibre = () => libre;

/**
 * Waits for a card, does the work on it and lets it go, however the work ends. The result does not wait for the phone
 * to end its session; the next session does. A cancelled one asks for no card and gives nothing.
 */
export async function conTarjeta<T>(signal: AbortSignal, trabajo: () => Promise<T>): Promise<T> {
  const anterior = libre;
  let terminada!: () => void;
  libre = new Promise((resolve) => (terminada = resolve));
  await anterior;

  let pidiendo = false;
  let soltada: Promise<void> | null = null;
  /** A phone that is only getting ready to listen has no request to end yet: it is told until there is none. */
  async function terminar() {
    do await nfcManager.cancelTechnologyRequest().catch(() => {});
    while (pidiendo);
  }
  const soltar = () => (soltada ??= terminar());
  try {
    if (signal.aborted) throw new Error(LECTURA_CANCELADA);
    signal.addEventListener('abort', soltar);
    pidiendo = true;
    await nfcManager.requestIsoDep().finally(() => (pidiendo = false));
    await nfcManager.setTimeout(LIMITE_DE_UN_COMANDO).catch(() => {});
    if (!(await nfcManager.hasTag())) throw new Error('Tag detected but getTag() returned null');
    const resultado = await trabajo();
    if (signal.aborted) throw new Error(LECTURA_CANCELADA);
    return resultado;
  } finally {
    signal.removeEventListener('abort', soltar);
    void soltar().then(terminada);
  }
}
