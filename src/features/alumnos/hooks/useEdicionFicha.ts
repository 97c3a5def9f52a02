import { useRef, useState } from 'react';

import { errorField } from '@/shared/api/ApiError';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useEvaluarFicha } from '../queries';
import type { AnclaFicha, EvaluacionFicha } from '../services/ficha';
import { type Notas, retenerNota, useNotasSinGuardar } from '../store';

export type EdicionFicha = ReturnType<typeof useEdicionFicha>;

/** Grading a card and writing its notes. A note that could not be saved comes back into its editor. */
export function useEdicionFicha(ancla: AnclaFicha) {
  const evaluar = useEvaluarFicha(ancla);
  const [escritas, setEscritas] = useState<Notas>({});
  const [cierres, setCierres] = useState(0);
  const sinGuardar = useNotasSinGuardar(ancla);
  const ultimaNota = useRef(new Map<string, EvaluacionFicha>());

  function handleEvaluar(evaluacion: EvaluacionFicha) {
    const { apartado, comentario_privado } = evaluacion;
    const conNota = comentario_privado !== undefined;
    if (conNota) ultimaNota.current.set(apartado, evaluacion);
    evaluar(evaluacion).then(
      () => conNota && showToast('Nota privada guardada', 'info'),
      (error) => {
        showToast(errorField(error, 'error') ?? 'No se pudo guardar la evaluación', 'error', 'Error');
        // Not when a newer note has been written over it meanwhile.
        if (ultimaNota.current.get(apartado) === evaluacion)
          retenerNota(ancla, apartado, comentario_privado ?? '');
      },
    );
  }

  return {
    onEvaluar: handleEvaluar,
    sinGuardar,
    /** Grows whenever an editor closes. */
    cierres,
    /** The text in a skill's editor; undefined while that is closed. */
    borrador: (slug: string) => escritas[slug] ?? sinGuardar[slug],
    /** Opens an editor or changes its text; without a text, closes it. */
    onBorrador(slug: string, texto?: string) {
      setEscritas((antes) => ({ ...antes, [slug]: texto }));
      if (texto !== undefined) return;
      retenerNota(ancla, slug);
      setCierres(cierres + 1);
    },
  };
}
