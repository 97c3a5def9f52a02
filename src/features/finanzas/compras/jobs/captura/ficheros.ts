/** The lasting copies of a queued capture's pages. */
import { extensionDe } from '@/features/finanzas/base';
import { ArchivoPerdido } from '@/shared/api/subir';
import { files } from '@/shared/native-safe/files';

import type { Captura } from '../../rules/captura/captura';

const DIRECTORIO_CAPTURAS = 'finance/capturas/';

export const nombreFicheroCaptura = (id: string, mime: string, pagina = 1) =>
  `${DIRECTORIO_CAPTURAS}${id.replace(/[^A-Za-z0-9-]/g, '')}${pagina > 1 ? `-p${pagina}` : ''}.${extensionDe(mime)}`;

/** The name keeps a page's number when the pages before it have gone. */
export const numeroDePagina = (nombre: string) => Number(/-p(\d+)\.\w+$/.exec(nombre)?.[1] ?? 1);

export async function direccionDe(nombre: string) {
  const uri = await files.find('documents', nombre);
  if (!uri) throw new ArchivoPerdido();
  return uri;
}

/** Never rejects: a file that is gone or cannot be deleted is nobody's concern. */
export const borrarFichero = (nombre: string) =>
  direccionDe(nombre)
    .then((uri) => files.remove(uri))
    .catch(() => {});

export const borrarFicheros = ({ uri_local, paginas_extra = [] }: Captura) =>
  Promise.all([uri_local, ...paginas_extra].map(borrarFichero));
