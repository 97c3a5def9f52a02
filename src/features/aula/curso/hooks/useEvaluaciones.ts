import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { abrirEvaluacion, conToken } from '@/features/aula/base';
import { statusDe } from '@/shared/api/statusDe';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

export interface EstadoEvaluacion {
  /** A test of this evaluation that was left unfinished. */
  testId?: number;
  mensaje?: string;
}

/** Opens the evaluations of a topic, one at a time, and remembers what the platform said about each. */
export function useEvaluaciones(abrirTest: (testId: number) => void) {
  const client = useQueryClient();
  const estaDelante = useEstaDelante();
  const [estados, setEstados] = useState<Record<number, EstadoEvaluacion>>({});
  const [abriendo, setAbriendo] = useState<number | null>(null);
  const ocupado = useRef(false);

  const anotar = (piezaId: number, estado: EstadoEvaluacion) =>
    setEstados((antes) => ({ ...antes, [piezaId]: estado }));

  /** Once it is in the player, the test is no longer one to continue from here. */
  function continuar(piezaId: number, testId: number) {
    anotar(piezaId, {});
    abrirTest(testId);
  }

  async function hacerEvaluacion(piezaId: number) {
    if (ocupado.current) return;
    ocupado.current = true;
    setAbriendo(piezaId);
    anotar(piezaId, {});
    try {
      const apertura = await conToken(client)((token) => abrirEvaluacion(token, piezaId));
      if (apertura.estado === 'en_curso')
        anotar(piezaId, { mensaje: apertura.mensaje, testId: apertura.test_id });
      else if (apertura.estado !== 'abierta') anotar(piezaId, { mensaje: apertura.mensaje });
      // Whoever has gone elsewhere meanwhile finds the test waiting here.
      else if (estaDelante()) continuar(piezaId, apertura.test.test_id);
      else anotar(piezaId, { testId: apertura.test.test_id });
    } catch (error) {
      const cerrada = statusDe(error) === 404;
      anotar(piezaId, {
        mensaje: cerrada
          ? 'Esta evaluación ya no está disponible.'
          : 'No se pudo abrir la evaluación. Inténtalo de nuevo.',
      });
    }
    ocupado.current = false;
    setAbriendo(null);
  }

  return { estados, abriendo, hacerEvaluacion, continuar };
}
