import { useState } from 'react';

import { horaLocal } from '@/shared/format/horas';

import { proximaSesion } from '../rules/hoy';
import type { SesionesHoy } from '../services/sesiones';

/** Picked when the screen opens and when a list comes that differs: the mark does not wander with the clock. */
export function useProximaSesion(dia: SesionesHoy | undefined, llegada: number) {
  const [visto, setVisto] = useState(() => ({ dia, en: Date.now() }));
  if (visto.dia !== dia) setVisto({ dia, en: llegada });
  return proximaSesion(dia?.sesiones ?? [], horaLocal(new Date(visto.en)));
}
