/*
 * Gathers the counters of the home and keeps those whose module the user may see. The permission
 * enters each query as `enabled` and comes back as `isEnabled`, by which both results are
 * filtered. `contadores` is ready to draw, and `consultas` holds the queries behind it, so that a
 * caller can refetch them.
 */
import type { Href } from 'expo-router';

import type { NombreIcono } from '@/shared/ui/basics/Icono';

import { useCount, useFormacionStats } from '../queries';
import { canModule, type ConPermisos } from '../rules/permisos';

export interface Contador {
  label: string;
  /** None while it loads, and when it has failed. */
  value: number | null | undefined;
  icon: NombreIcono;
  href: Href;
}

/** The counters that a user may see, and the queries behind them. Nothing is asked for the others. */
export function useContadores(user: ConPermisos) {
  // The permissions switch the queries on or off but never skip a hook, since React needs the same
  // hooks in the same order on each render.
  const autoescuela = canModule(user, 'autoescuela');
  const personal = canModule(user, 'personal');
  // One query feeds both "Alumnos" and "Cursos", so it stands once in `consultas`.
  const stats = useFormacionStats(canModule(user, 'formacion'));
  const profesores = useCount('profesores-count', '/mobile/profesores', autoescuela);
  const vehiculos = useCount('vehiculos-count', '/mobile/vehiculos', autoescuela);
  const empleados = useCount('employees-count', '/mobile/employees', personal);
  const recibos = useCount('recibos-count', '/mobile/recibos', personal);

  // prettier-ignore
  const todos: [{ isEnabled: boolean }, Contador][] = [
    [stats, { label: 'Alumnos', value: stats.data?.alumnos_activos, icon: 'user-plus', href: '/(app)/(tabs)/inscripciones' }],
    [stats, { label: 'Cursos', value: stats.data?.cursos_activos, icon: 'book-open', href: '/(app)/(tabs)/cursos' }],
    [profesores, { label: 'Profesores', value: profesores.data?.total, icon: 'users', href: '/(app)/(tabs)/profesores' }],
    [vehiculos, { label: 'Vehículos', value: vehiculos.data?.total, icon: 'truck', href: '/(app)/(tabs)/flota' }],
    [empleados, { label: 'Personal', value: empleados.data?.total, icon: 'user-check', href: '/(app)/(tabs)/personal' }],
    [recibos, { label: 'Recibos', value: recibos.data?.total, icon: 'file-text', href: '/(app)/(tabs)/recibos' }],
  ];
  // Filtering by `isEnabled` and not by data keeps a tile in its place while it loads or after it
  // fails. A user with `formacion` alone gets two counters and one query.
  return {
    contadores: todos.filter(([{ isEnabled }]) => isEnabled).map(([, contador]) => contador),
    consultas: [stats, profesores, vehiculos, empleados, recibos].filter(({ isEnabled }) => isEnabled),
  };
}
