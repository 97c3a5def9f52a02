/** What screens do with the queue of captures. */
import { files } from '@/shared/native-safe/files';
import { random } from '@/shared/native-safe/random';
import type { Queued } from '@/shared/offline/queueConfig';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { type Captura, reenviada, type Reenvio, SIN_PROBAR } from '../../rules/captura/captura';
import { cambiarCaptura, capturaDe } from '../../store';
import type { FicherosCapturados } from './capturar';
import { colaCapturas } from './cola';
import { borrarFicheros, nombreFicheroCaptura } from './ficheros';

/** The entry that these files would be, of whoever is at work now. Nothing is copied or queued yet. */
export function nuevaCaptura({ principal, extras }: FicherosCapturados, empresa: string): Captura & Queued {
  const { user, identidadActiva } = useAuthStore.getState();
  const id = random.uuid();
  const paginas_extra = extras.map(({ mime }, i) => nombreFicheroCaptura(id, mime, i + 2));
  return {
    id,
    uri_local: nombreFicheroCaptura(id, principal.mime),
    mime: principal.mime,
    nombre: principal.nombre,
    ...(extras.length > 0 && { paginas_extra }),
    empresa,
    // It may be queued minutes later, when somebody else has signed in.
    ownerEmail: user?.email,
    identidadId: identidadActiva?.id ?? 0,
    creado_en: Date.now(),
    ...SIN_PROBAR,
  };
}

/** Copies the pages, which `origenDe` finds by their names, to where the queue keeps them. Gives whether all are there. */
export async function copiarPaginas(
  { uri_local, paginas_extra = [] }: Captura,
  origenDe: (nombre: string) => string,
) {
  try {
    for (const nombre of [uri_local, ...paginas_extra])
      await files.copy(origenDe(nombre), 'documents', nombre);
    return true;
  } catch {
    return false;
  }
}

export function descartarCaptura(id: string) {
  const captura = capturaDe(id);
  cambiarCaptura(id, () => null);
  if (captura) void borrarFicheros(captura);
}

export function reenviarCaptura(id: string, reenvio: Reenvio) {
  cambiarCaptura(id, (captura) => reenviada(captura, reenvio));
  return colaCapturas.flush();
}

/** The platform has this invoice. If a try of this very capture may have made it, its further pages are still owed. */
export function darPorRegistrada({ id, sin_respuesta, paginas_extra }: Captura, facturaId: number) {
  if (!sin_respuesta || !paginas_extra?.length) return descartarCaptura(id);
  cambiarCaptura(id, (captura) => ({ ...captura, factura_id: facturaId }));
  void reenviarCaptura(id, {});
}
