/*
 * Opens the scanner, the gallery or the PDF picker and brings their answers to one shape, a first
 * file and further pages. capturarDe picks the source from a table, tells failures, checks the
 * first file's format and size, and hands the files over. From then on the caller owns them and
 * must release them; files refused here are released here.
 */
import { scanDocument } from '@/shared/native-safe/document-scanner';
import { filePicker, type Picked, type PickedFile } from '@/shared/native-safe/file-picker';
import { files } from '@/shared/native-safe/files';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { Origen } from '../../rules/captura/origenes';
import type { FicheroCaptura } from '../../services/subidas';

/** Temporary files, which whoever asked for them has to `soltar`. */
export interface FicherosCapturados {
  principal: FicheroCaptura;
  extras: FicheroCaptura[];
}

export const soltar = ({ principal, extras }: FicherosCapturados) =>
  deleteTemporary(principal.uri, ...extras.map(({ uri }) => uri));

const MAX_BYTES = 10 * 1024 * 1024;

type Elegidos = Picked<FicheroCaptura & Pick<PickedFile, 'size'>>;

/**
 * Scanned pages carry no size, so reparoDe has to ask the disk. Their names count from 1: two
 * pages end in -1.jpg and -2.jpg.
 */
async function escanear(): Promise<Elegidos> {
  const scan = await scanDocument({ quality: 90 });
  if (scan.status !== 'done') return scan;
  const ahora = Date.now();
  const pagina = (uri: string, i: number) => ({
    uri,
    mime: 'image/jpeg',
    nombre: `factura-${ahora}-${i + 1}.jpg`,
  });
  return { status: 'done', files: scan.uris.map(pagina) };
}

/**
 * Keeps one file of a pick and deletes the rest, which nobody would release later. A pick that is
 * done must hold at least one file. An empty or missing name is replaced by one made from the
 * time.
 */
function elPrimero(
  eleccion: Picked<PickedFile>,
  extension: string,
  mimeDe: (tipo?: string) => string,
): Elegidos {
  if (eleccion.status !== 'done') return eleccion;
  deleteTemporary(...eleccion.files.slice(1).map(({ uri }) => uri));
  const { uri, name, type, size } = eleccion.files[0]!;
  const nombre = name || `factura-${Date.now()}.${extension}`;
  return { status: 'done', files: [{ uri, mime: mimeDe(type), nombre, size }] };
}

const ABRIR: Record<Origen, () => Promise<Elegidos>> = {
  escaner: escanear,
  // A picture without a type is taken for a JPEG, and so passes the format check in reparoDe.
  galeria: async () =>
    elPrimero(await filePicker.pickImages({ quality: 0.9 }), 'jpg', (tipo) => tipo || 'image/jpeg'),
  pdf: async () =>
    elPrimero(
      await filePicker.pickDocuments(['application/pdf'], { multiple: false }),
      'pdf',
      () => 'application/pdf',
    ),
};

/**
 * A cancellation is the user's own doing and gets no toast, even when it arrives as a failure
 * whose message contains "cancel", in capitals or not.
 */
function contarFallo(fallo: Exclude<Elegidos, { status: 'done' }>) {
  if (fallo.status === 'denied') return showToast('Sin permiso para leer la galería', 'warning', 'Galería');
  const mensaje = fallo.status === 'failed' ? fallo.message : '';
  if (fallo.status === 'cancelled' || /cancel/i.test(mensaje)) return;
  showToast(mensaje || 'No se pudo abrir el origen', 'error', 'Captura');
}

/** Why a file is not taken, and a title for it. One whose size cannot be learned passes. */
async function reparoDe(origen: Origen, { uri, mime, size }: FicheroCaptura & Pick<PickedFile, 'size'>) {
  if (origen === 'galeria' && !/^image\/(jpe?g|png)$/i.test(mime))
    return { titulo: 'Formato', texto: 'Solo se admiten JPEG o PNG' };
  // The picker's size comes first, then the one on disk. If neither is known it counts as 0, which
  // is under the limit.
  const bytes = size ?? (await files.size(uri).catch(() => null)) ?? 0;
  if (bytes <= MAX_BYTES) return null;
  return {
    titulo: 'Demasiado grande',
    texto: 'El fichero pasa de 10 MB. Prueba con una foto o un PDF más ligero.',
  };
}

/** Opens a source. Gives null when nothing fit to upload came of it, and has then told the user why. */
export async function capturarDe(origen: Origen): Promise<FicherosCapturados | null> {
  // A source that throws is treated as unavailable, so the user gets the general message instead
  // of an unhandled rejection.
  const elegidos = await ABRIR[origen]().catch(() => ({ status: 'unavailable' as const }));
  if (elegidos.status !== 'done') {
    contarFallo(elegidos);
    return null;
  }
  const [principal, ...extras] = elegidos.files;
  if (!principal) return null;
  const reparo = await reparoDe(origen, principal);
  if (!reparo) return { principal, extras };
  // The caller gets null and could not release these files, so it has to happen before returning.
  soltar({ principal, extras });
  showToast(reparo.texto, 'error', reparo.titulo);
  return null;
}
