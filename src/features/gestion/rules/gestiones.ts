/*
 * Keeps the office's quick actions in one fixed table, grouped by area, and hands out the groups
 * that a user may see. The filter asks canModule about the area of each group, so a superadmin
 * gets the whole table and a null user an empty list. The groups are the table's own objects, not
 * copies, so a caller must not change them.
 */
import type { Href } from 'expo-router';

import type { NombreIcono } from '@/shared/ui/basics/Icono';

import { canModule, type ConPermisos, type Modulo } from './permisos';

interface Gestion {
  clave: string;
  etiqueta: string;
  icono: NombreIcono;
  destino: Href;
}

export interface FilaGestiones {
  area: Modulo;
  titulo: string;
  gestiones: Gestion[];
}

/**
 * The order here is the order of the result.
 */
const GESTIONES_POR_AREA: FilaGestiones[] = [
  {
    area: 'autoescuela',
    titulo: 'Autoescuela',
    gestiones: [
      { clave: 'nueva-matricula', etiqueta: 'Nueva matrícula', icono: 'user-plus', destino: '/(app)/alta' },
    ],
  },
  {
    area: 'formacion',
    titulo: 'Formación',
    gestiones: [
      {
        clave: 'inscribir-curso',
        etiqueta: 'Inscribir en curso',
        icono: 'book-open',
        destino: '/(app)/(tabs)/inscripciones',
      },
    ],
  },
  {
    area: 'gestoria',
    titulo: 'Gestoría',
    gestiones: [
      {
        clave: 'nuevo-tramite',
        etiqueta: 'Nuevo trámite',
        icono: 'file-plus',
        destino: '/(app)/gestoria/tramite-nuevo',
      },
    ],
  },
];

/** The quick actions of the areas that are open to a user. */
export const gestionesVisibles = (user: ConPermisos) =>
  GESTIONES_POR_AREA.filter(({ area, gestiones }) => gestiones.length > 0 && canModule(user, area));
