/*
 * Reads an identity card in two phases. While `conTarjeta` holds the card, it asks for the PACE
 * parameters, opens the secure channel, selects the travel document application and reads DG1, DG2
 * and DG11. All secure commands share one session whose counter moves with each of them, so they
 * must run one after another. Once the card is released, the face is converted and stored, and its
 * fields are merged with the person's data. Failures of photo or address are logged and passed
 * over; a failure to read DG1 ends the read.
 */
import { LECTURA_CANCELADA } from '@/shared/native-safe/nfc-manager/mensajes';

import { parseMrzToDocumento } from '../../rules/parseMrzToDocumento';
import type { DocumentoLeido } from '../../types';
import { exchange, type Log } from './apdu';
import { conTarjeta } from './conTarjeta';
import { isComplete, readDataFile } from './dataFile';
import { parseDg1, parseDg2, parseDg11 } from './dataGroups';
import { guardarFotoChip } from './fotoChip';
import { executePace, type SesionSegura } from './pace';
import { parsePaceInfo } from './paceInfo';
import { sendSecureApdu } from './secureMessaging';

export { tarjetaLibre } from './conTarjeta';
export { borrarFotosChip } from './fotoChip';

interface Seguimiento {
  log: Log;
  /** Names the step that begins. */
  paso(texto: string): void;
  /** The card may go: what is left happens without it. */
  soltada(): void;
}

/**
 * 0x9c is 0x80 | 0x1c: the high bit marks a short file identifier, as in `readDataFile`. It goes
 * out in plain, since there is no channel yet.
 */
const READ_CARD_ACCESS = Uint8Array.of(0x00, 0xb0, 0x9c, 0x00, 0x00);
const TRAVEL_DOCUMENT = Uint8Array.of(0xa0, 0x00, 0x00, 0x02, 0x47, 0x10, 0x01);

/** How the card wants to be spoken to. A card that does not say is taken for a common one. */
async function leerPaceInfo() {
  const cardAccess = await exchange(READ_CARD_ACCESS).catch(() => null);
  // Null makes `executePace` fall back to `DEFAULT_PACE_INFO`.
  return cardAccess?.ok ? parsePaceInfo(cardAccess.data) : null;
}

/** For what a document is still of use without. */
async function opcional<T>(que: string, log: Log, leer: () => Promise<T>): Promise<T | null> {
  try {
    // The `await` is needed: without it a rejection would pass by the `catch` and end the whole
    // read.
    return await leer();
  } catch (error) {
    log(`${que} no disponible: ${(error as Error).message}`);
    return null;
  }
}

async function leerCara(sesion: SesionSegura, log: Log) {
  const dg2 = await readDataFile(2, sesion, log, 'EF.DG2', 20_000);
  // Above the maximum, `readDataFile` gives only the beginning, and `parseDg2` would return a cut
  // picture from it. The error ends in `opcional`, so the document comes without a photo.
  if (!isComplete(dg2)) throw new Error(`EF.DG2 is larger than the ${dg2.length} bytes read`);
  return parseDg2(dg2);
}

async function leerDomicilio(sesion: SesionSegura, log: Log) {
  const domicilio = parseDg11(await readDataFile(11, sesion, log, 'EF.DG11', 4096));
  const hay = Object.keys(domicilio).length > 0;
  log(hay ? 'Domicilio leido (EF.DG11)' : 'DG11 sin tag de domicilio (5F42)');
  return domicilio;
}

async function leerTarjeta(can: string | undefined, { log, paso }: Seguimiento) {
  const paceInfo = await leerPaceInfo();
  if (!can) throw new Error('Se necesita el codigo CAN para leer el DNI');
  paso('Autenticando...');
  const sesion = await executePace(can, log, paceInfo);
  paso('Conectando app segura...');
  // Selects by application name (0x04) and asks for no data back (0x0c). It travels inside the
  // channel, so it must follow `executePace`, and it comes before the data groups are read.
  await sendSecureApdu(0x00, 0xa4, 0x04, 0x0c, TRAVEL_DOCUMENT, null, sesion, log, 'SELECT eMRTD');

  paso('Leyendo datos personales...');
  const zona = parseDg1(await readDataFile(1, sesion, log, 'EF.DG1'));
  if (zona) log('Datos personales leidos (EF.DG1)');
  paso('Leyendo foto...');
  const cara = await opcional('Foto', log, () => leerCara(sesion, log));
  paso('Leyendo domicilio...');
  const domicilio = await opcional('DG11', log, () => leerDomicilio(sesion, log));
  return { documento: { ...parseMrzToDocumento(zona?.mrz ?? ''), ...domicilio }, cara };
}

/** Reads an identity card held to the phone: the person's data, photo and address. */
export async function leerChip(
  can: string | undefined,
  seguimiento: Seguimiento,
  signal: AbortSignal,
): Promise<DocumentoLeido> {
  const { log, paso, soltada } = seguimiento;
  const { documento, cara } = await conTarjeta(signal, () => {
    paso('Conectando...');
    return leerTarjeta(can, seguimiento);
  });
  soltada();
  if (cara) paso('Preparando la foto...');
  const foto = cara && (await opcional('Foto', log, () => guardarFotoChip(cara, log, signal)));
  // A cancellation during the conversion does not reject: `guardarFotoChip` answers with an empty
  // object, and `opcional` swallows errors. This check turns it into a failure.
  if (signal.aborted) throw new Error(LECTURA_CANCELADA);
  return { ...documento, ...foto };
}
