import type { ArchivoSubida } from '@/shared/api/subir';
import { filePicker, type Picked, type PickedFile } from '@/shared/native-safe/file-picker';
import { files } from '@/shared/native-safe/files';
import { encodeJpeg } from '@/shared/native-safe/images';
import { showToast } from '@/shared/ui/feedback/showToast';

import { MAX_BYTES_DNI, pdfDisponible } from '../rules/carasDocumento';

/** The longest side of a picture that is sent, in points. */
const LADO_MAXIMO = 2000;

/** Is told of every copy of a document that comes into being, so that it can be deleted. */
type Guardar = (...uris: string[]) => void;

export const hayPdfEnBinario = () => pdfDisponible(filePicker.documentsPresent);

/** Whether a file is small enough to be sent. One whose size nobody knows is. */
export async function tamanoOk(uri: string, tamano?: number): Promise<boolean> {
  const bytes = tamano ?? (await files.size(uri).catch(() => null));
  if (bytes === null || bytes <= MAX_BYTES_DNI) return true;
  showToast(
    'El fichero pasa de 10 MB. Prueba con una foto o un PDF más ligero.',
    'error',
    'Demasiado grande',
  );
  return false;
}

async function tamanosOk(archivos: PickedFile[]) {
  for (const { uri, size } of archivos) if (!(await tamanoOk(uri, size))) return false;
  return true;
}

/** Writes a picture anew as JPEG, smaller when its measures are known to be large; the same one when that fails. */
export async function reducir(uri: string, width = 0, height = 0): Promise<string> {
  const lado = width >= height ? { width: LADO_MAXIMO } : { height: LADO_MAXIMO };
  const size = Math.max(width, height) > LADO_MAXIMO ? lado : undefined;
  try {
    return (await encodeJpeg(uri, { quality: 0.85, size })).uri || uri;
  } catch {
    return uri;
  }
}

interface Imagen extends PickedFile {
  width?: number;
  height?: number;
}

async function aJpeg(
  { uri, name, type, width, height }: Imagen,
  i: number,
  guardar: Guardar,
): Promise<ArchivoSubida> {
  const generado = `dni_${Date.now()}_${i}.jpg`;
  const reducida = await reducir(uri, width, height);
  if (reducida === uri) return { uri, name: name ?? generado, type: type ?? 'image/jpeg' };
  guardar(reducida);
  return { uri: reducida, name: generado, type: 'image/jpeg' };
}

/** One after the other: a cheap phone has no room for two opened pictures. */
async function aJpegs(imagenes: Imagen[], guardar: Guardar) {
  const archivos: ArchivoSubida[] = [];
  for (const [i, imagen] of imagenes.entries()) archivos.push(await aJpeg(imagen, i, guardar));
  return archivos;
}

/** What was picked, null when nothing was; what went wrong is an error with words for the user. */
function elegidos<File extends PickedFile>(eleccion: Picked<File>, guardar: Guardar): File[] | null {
  if (eleccion.status === 'failed') throw new Error(eleccion.message);
  if (eleccion.status === 'unavailable') throw new Error('');
  if (eleccion.status === 'denied') showToast('Sin permiso para leer la galería', 'warning', 'Galería');
  if (eleccion.status !== 'done') return null;
  guardar(...eleccion.files.map(({ uri }) => uri));
  return eleccion.files;
}

/** One or two pictures from the gallery, or from the phone's folders. */
export async function galeria(guardar: Guardar, deCarpetas = false): Promise<ArchivoSubida[] | null> {
  const eleccion = await filePicker.pickImages({ max: 2, quality: 0.9, fromFolders: deCarpetas });
  const imagenes = elegidos(eleccion, guardar)?.slice(0, 2);
  if (!imagenes) return null;
  if (!imagenes.every(({ type = 'image/jpeg' }) => /^image\/(jpeg|jpg|png)$/i.test(type))) {
    showToast('Solo se admiten JPEG o PNG', 'error', 'Formato');
    return null;
  }
  if (!(await tamanosOk(imagenes))) return null;
  return aJpegs(imagenes, guardar);
}

const esPdf = ({ name = '', type }: PickedFile) => type === 'application/pdf' || /\.pdf$/i.test(name);

/** One or two picture files, or one PDF with both faces. */
export async function pdf(guardar: Guardar): Promise<ArchivoSubida[] | null> {
  const eleccion = await filePicker.pickDocuments(['image/jpeg', 'image/png', 'application/pdf']);
  const archivos = elegidos(eleccion, guardar)?.slice(0, 2);
  if (!archivos) return null;
  const documento = archivos.find(esPdf);
  if (!(await tamanosOk(documento ? [documento] : archivos))) return null;
  if (!documento) return aJpegs(archivos, guardar);
  const name = documento.name || `dni_${Date.now()}.pdf`;
  return [{ uri: documento.uri, name, type: 'application/pdf' }];
}
