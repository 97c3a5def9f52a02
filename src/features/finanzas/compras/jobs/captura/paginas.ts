import type { Attempt } from '@/shared/offline/queueConfig';
import { concernsAll } from '@/shared/offline/result';

import { resultadoDePagina } from '../../rules/captura/resultadoSubida';
import { adjuntarArchivo } from '../../services/subidas';

interface Factura {
  id: number;
  empresa: string;
  /** That of its first page. */
  mime: string;
}

interface Pagina {
  /** The first further page is 2. */
  numero: number;
  direccion(): Promise<string> | string;
  alAdjuntar(): unknown;
}

/**
 * Attaches the further pages one after another. One that fails holds up no other, unless nothing gets through; at the
 * end it rejects, with a failure that may still pass if there was one.
 */
export async function adjuntarPaginasExtra(
  { id, empresa, mime }: Factura,
  paginas: Pagina[],
  { checkOwner }: Attempt,
) {
  const fallos: unknown[] = [];
  for (const pagina of paginas) {
    const nombre = `pagina-${pagina.numero}.${mime === 'application/pdf' ? 'pdf' : 'jpg'}`;
    try {
      const uri = await pagina.direccion();
      checkOwner();
      await adjuntarArchivo(id, { uri, mime, nombre }, empresa);
      await pagina.alAdjuntar();
    } catch (error) {
      fallos.push(error);
      if (concernsAll(error)) break;
    }
  }
  if (fallos.length > 0) throw fallos.find((error) => !resultadoDePagina(error).definitivo) ?? fallos[0];
}
