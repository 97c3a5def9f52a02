/*
 * Collects the pages of a paper as files ready to upload. The scanner is tried first at each
 * capture, and the camera loop takes over only when the scanner is unavailable. Both count the
 * pages the caller already has against the same limit, and a failure comes back as text in `fallo`
 * instead of being thrown.
 */
import { useState } from 'react';

import { fotoJpeg } from '@/shared/api/fotoJpeg';
import type { ArchivoSubida } from '@/shared/api/subir';
import { scanDocument } from '@/shared/native-safe/document-scanner';
import { filePicker } from '@/shared/native-safe/file-picker';
import { preguntar } from '@/shared/ui/feedback/dialogos';

import { MAX_PAGINAS_PAPEL } from '../rules/papeles';

const NO_SE_ABRE = 'No se pudo abrir el escáner';

/** A camera that fails at the third page has still taken two. */
interface Captura {
  paginas: ArchivoSubida[];
  fallo?: string;
}

async function preguntarOtraPagina(cuantas: number) {
  const respuesta = await preguntar({
    title: `Página ${cuantas} guardada`,
    text: '¿Quieres añadir otra página?',
    buttons: [
      { key: 'fin', text: 'Terminar' },
      { key: 'otra', text: 'Otra página' },
    ],
    dismissable: false,
  });
  return respuesta === 'otra';
}

async function capturarConCamara(yaHay: number, sigue: () => boolean): Promise<Captura> {
  const paginas: ArchivoSubida[] = [];
  while (sigue()) {
    const foto = await filePicker.takePhoto({ quality: 0.8 });
    if (foto.status === 'cancelled') break;
    // The pages taken so far go back along with the failure. A cancelled photo, by contrast, just
    // ends the loop without any message.
    if (foto.status !== 'done')
      return { paginas, fallo: foto.status === 'denied' ? 'Permiso de cámara denegado' : NO_SE_ABRE };
    // The number is the length before the push, so pages count from 0 within this capture,
    // whatever `yaHay` is.
    paginas.push(fotoJpeg(foto.files[0]!.uri, 'pagina', paginas.length));
    const total = yaHay + paginas.length;
    // The order matters: at the limit, or once `sigue` fails, the loop ends without asking. With 2
    // pages already there, the first photo makes `total` 3, which is also the number the question
    // shows.
    if (total >= MAX_PAGINAS_PAPEL || !sigue() || !(await preguntarOtraPagina(total))) break;
  }
  return { paginas };
}

/** The pages of a paper: from the phone's scanner or, without one, a photo each for as long as `sigue` holds. */
export function useEscaneoPapel(sigue: () => boolean) {
  const [modo, setModo] = useState<'escaner' | 'camara'>('escaner');

  async function capturar(yaHay: number): Promise<Captura> {
    if (yaHay >= MAX_PAGINAS_PAPEL) return { paginas: [] };
    const scan = await scanDocument({ maxPages: MAX_PAGINAS_PAPEL - yaHay, quality: 90 });
    // A failed scan leaves `modo` as it was; only an unavailable scanner switches it to the
    // camera.
    if (scan.status === 'failed') return { paginas: [], fallo: scan.message || NO_SE_ABRE };
    setModo(scan.status === 'unavailable' ? 'camara' : 'escaner');
    if (scan.status === 'unavailable') return capturarConCamara(yaHay, sigue);
    return { paginas: scan.status === 'done' ? scan.uris.map((uri, i) => fotoJpeg(uri, 'scan', i)) : [] };
  }

  return { capturar, modo };
}
