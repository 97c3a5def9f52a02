/*
 * Runs one upload of a paper: it scans pages, sends them, and asks before replacing what is
 * already on file. Becoming visible starts the scanner by itself; its pages go into `paginas`,
 * which the returned actions trim, extend, redo or send. What ends later asks `sigueAbierta`
 * first, so a closed sheet takes no new pages and hears of a failed upload by toast. The pages'
 * files are held through `useFotosEnUso` while the sheet is visible.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { errorField } from '@/shared/api/ApiError';
import { statusDe } from '@/shared/api/statusDe';
import type { ArchivoSubida } from '@/shared/api/subir';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useSubirPapel } from '../mutations';
import { mensajeErrorPapel } from '../rules/errores';
import type { ClavePapel } from '../services/papeles';
import { useEscaneoPapel } from './useEscaneoPapel';
import { useFotosEnUso } from './useFotosEnUso';

export interface SubidaPapelProps {
  visible: boolean;
  vehiculoId: number;
  papel: ClavePapel;
  /** Replaces the paper on file without asking. */
  sustituir: boolean;
  onClose: () => void;
  onSubido: (papel: ClavePapel) => void;
}

const TITULOS = {
  permiso_circulacion: 'Permiso de circulación',
  ficha_tecnica: 'Ficha técnica',
  poliza: 'Póliza del seguro',
};

const YA_EXISTE = new Map([
  [
    'documento_existente',
    {
      title: 'Ya hay uno subido',
      text: 'Si lo sustituyes, el anterior queda en el histórico de la oficina.',
      yes: 'Sustituir',
    },
  ],
  [
    'poliza_existente',
    {
      title: 'Ya hay una póliza con documento',
      text: '¿Es una póliza nueva (renovación)? La actual se conserva y la oficina completará los datos de la nueva.',
      yes: 'Sí, es nueva',
    },
  ],
]);

/** One opening of the upload of a paper, which begins with the scanner. */
export function useSubidaPapel({
  visible,
  vehiculoId,
  papel,
  sustituir,
  onClose,
  onSubido,
}: SubidaPapelProps) {
  const [escaneando, setEscaneando] = useState(true);
  const [paginas, setPaginas] = useState<ArchivoSubida[]>([]);
  const [error, setError] = useState<string | null>(null);
  const sigueAbierta = useSigueAbierta(visible);
  const { capturar, modo } = useEscaneoPapel(sigueAbierta);
  const subida = useSubirPapel();
  useFotosEnUso(visible ? paginas.map(({ uri }) => uri) : []);

  /** The new pages go behind `antes`. A scan that brings none leaves the pages as they are. */
  const recoger = (antes: ArchivoSubida[]) =>
    capturar(antes.length).then(({ paginas: nuevas, fallo }) => {
      // The sheet went while the scanner was open. The new pages never reach the state, so their
      // files are deleted here.
      if (!sigueAbierta()) return deleteTemporary(...nuevas.map(({ uri }) => uri));
      if (fallo) showToast(fallo, 'error', 'Escáner');
      // With two pages in `antes` and one new there are three; `repetir` passes an empty `antes`,
      // so the new pages take the place of the old ones. Without new or earlier pages there is
      // nothing to show, and the sheet closes.
      if (nuevas.length > 0) setPaginas([...antes, ...nuevas]);
      else if (paginas.length === 0) return onClose();
      setEscaneando(false);
    });

  function escanear(antes: ArchivoSubida[]) {
    setError(null);
    setEscaneando(true);
    void recoger(antes);
  }

  // An effect event sees the current props without being a dependency, so a render alone does not
  // open the scanner again.
  const empezar = useEffectEvent(() => void recoger([]));
  useEffect(() => {
    if (visible) empezar();
  }, [visible]);

  // The first `catch` keeps only the refusals it can ask about and passes the rest on; the second
  // shows those, and a failure of the repeated upload too. Answering no ends quietly, with the
  // pages kept.
  async function enviar() {
    const subir = (sustituyendo: boolean) =>
      subida.mutateAsync({ vehiculoId, input: { papel, paginas, sustituir: sustituyendo } }).then(() => {
        showToast(`${TITULOS[papel]} guardado`, 'success', 'Subido');
        onSubido(papel);
      });
    setError(null);
    await subir(sustituir)
      .catch(async (fallo: unknown) => {
        // A 409 with `poliza_existente`, for example, becomes a question, and a yes sends the same
        // pages again with `sustituir` true.
        const pregunta = statusDe(fallo) === 409 && YA_EXISTE.get(errorField(fallo, 'error') ?? '');
        if (!pregunta || !sigueAbierta()) throw fallo;
        if (await confirmar(pregunta)) await subir(true);
      })
      .catch((fallo: unknown) => {
        setError(mensajeErrorPapel(fallo));
        if (!sigueAbierta()) showToast(mensajeErrorPapel(fallo), 'error', TITULOS[papel]);
      });
  }

  // `enviando` also covers success: after a finished upload it does not fall back to false.
  return {
    titulo: TITULOS[papel],
    escaneando,
    enviando: subida.isPending || subida.isSuccess,
    conCamara: modo === 'camara',
    paginas,
    error,
    // Compares the objects themselves, so it needs an element of `paginas`; a copy with the same
    // `uri` removes nothing.
    quitar: (pagina: ArchivoSubida) => setPaginas(paginas.filter((otra) => otra !== pagina)),
    anadir: () => escanear(paginas),
    repetir: () => escanear([]),
    enviar,
  };
}
