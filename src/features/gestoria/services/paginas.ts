import { ArchivoPerdido, type ArchivoSubida } from '@/shared/api/subir';
import { files } from '@/shared/native-safe/files';
import { random } from '@/shared/native-safe/random';

import type { PaginaCapturada } from '../types';

const CARPETA = 'tramites';

/** Nobody waits for it, and a copy that is gone already is nobody's concern. */
export function borrarPaginas(paginas: PaginaCapturada[]) {
  for (const { uri } of paginas)
    files
      .find('documents', uri)
      .then((copia) => (copia ? files.remove(copia) : undefined))
      .catch(() => {});
}

/**
 * Copies scanned pages out of the scanner's folder, which is emptied at every start, and gives them as a draft keeps
 * them. It copies all or none; the scanner's own files stay the caller's.
 */
export async function guardarPaginas(escaneadas: PaginaCapturada[]): Promise<PaginaCapturada[]> {
  const copias = escaneadas.map((pagina) => ({ ...pagina, uri: `${CARPETA}/${random.uuid()}.jpg` }));
  try {
    for (const [i, { uri }] of escaneadas.entries()) await files.copy(uri, 'documents', copias[i]!.uri);
    return copias;
  } catch (error) {
    borrarPaginas(copias);
    throw error;
  }
}

/** A page of a draft at its address of today. */
export async function archivoDe(pagina: PaginaCapturada): Promise<ArchivoSubida> {
  const uri = await files.find('documents', pagina.uri);
  if (!uri) throw new ArchivoPerdido();
  return { ...pagina, uri };
}
