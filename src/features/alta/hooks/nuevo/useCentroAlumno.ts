/*
 * Works out which centre a new student gets. One picked by the user wins over the proposal, which
 * comes from the list and the centre last remembered for this user. Nothing is remembered until
 * confirmar is called.
 */
import { useState } from 'react';

import { useCentros } from '@/features/contactos';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { centroPropuesto, ordenarConUltimo } from '../../rules/nuevo/centros';
import { useUltimoCentroStore } from '../../ultimoCentro';

export type CentroAlumno = ReturnType<typeof useCentroAlumno>;

/** The centres that a student may join. None while they load or when that fails: the screen then works without. */
export function useCentroAlumno() {
  const userId = useAuthStore((state) => state.user?.id);
  const ultimo = useUltimoCentroStore((state) => state.porUsuario[String(userId)]);
  const recordar = useUltimoCentroStore((state) => state.recordar);
  const centros = ordenarConUltimo(useCentros('autoescuela').data?.centros ?? [], ultimo);
  // Stays undefined until the user picks, so the proposal can still change when the list arrives.
  const [tocado, elegir] = useState<number>();
  const elegido = tocado ?? centroPropuesto(centros, ultimo);
  // An id that is not in the list gives no centre, and confirmar then stores nothing.
  const centro = centros.find(({ id_centro }) => id_centro === elegido);

  function confirmar() {
    if (userId !== undefined && centro) recordar(userId, centro.id_centro);
  }

  return { centros, centro, ultimo, elegir, confirmar };
}
