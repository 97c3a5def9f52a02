import type { Href } from 'expo-router';

import type { Flavor } from '@/shared/edition/editions';
import { FLAVOR } from '@/shared/edition/running';

export const LOGIN = '/(auth)/login' satisfies Href;
export const IDENTITY_SELECTION = '/(auth)/seleccionar-identidad' satisfies Href;
export const FINANCE_HOME = '/(app)/(finance)/(tabs)/panel' satisfies Href;
export const INSTRUCTOR_HOME = '/(app)/(profesor)/(tabs)/resumen' satisfies Href;
export const STUDENT_HOME = '/(app)/(alumno)/(tabs)/aprende' satisfies Href;
export const MANAGEMENT_HOME = '/(app)/(tabs)/inicio' satisfies Href;

/** Where a person of one identity type begins in an edition. */
export function navTargetForTipo(tipo: string, flavor: Flavor = FLAVOR) {
  if (flavor === 'finance') return FINANCE_HOME;
  if (tipo === 'profesor') return INSTRUCTOR_HOME;
  if (tipo === 'alumno') return STUDENT_HOME;
  return MANAGEMENT_HOME;
}

/** Where the app begins, from who is signed in and as what. */
export function inicioPara(signedIn: boolean, tipo: string | null | undefined, flavor: Flavor = FLAVOR) {
  if (!signedIn) return LOGIN;
  return tipo ? navTargetForTipo(tipo, flavor) : IDENTITY_SELECTION;
}
