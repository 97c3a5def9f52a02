import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { invalidarConversaciones } from '../queries';
import { archivarConversacion } from '../services/mensajes';

/** Archives the conversations that are due, each once for as long as the list is mounted. Failures are not told. */
export function useAutoArchivo(vencidas: number[]) {
  const cache = useQueryClient();
  const empezadas = useRef(new Set<number>());
  useEffect(() => {
    const nuevas = vencidas.filter((id) => !empezadas.current.has(id));
    if (nuevas.length === 0) return;
    nuevas.forEach((id) => empezadas.current.add(id));
    void Promise.allSettled(nuevas.map(archivarConversacion)).then(() => invalidarConversaciones(cache));
  }, [vencidas, cache]);
}
