import type { Href } from 'expo-router';
import { type ComponentType, lazy } from 'react';

export interface AccountRowsProps {
  /** The centre of the active profile, once the profiles have come. */
  centre: string | null;
  /** Closes the account sheet and opens a screen. */
  onOpen: (route: Href) => void;
}

/** "summary" stands below the person's name, "actions" above "Cerrar sesión". */
type Place = 'summary' | 'actions';
type Rows = ComponentType<AccountRowsProps>;

export const accountRows: Record<string, Partial<Record<Place, Rows>> | undefined> = {};

/** What an area shows in the account sheet to profiles of one type. Call it in the area's `startup.ts`. */
export function addAccountRows(tipo: string, place: Place, load: () => Promise<{ default: Rows }>) {
  accountRows[tipo] = { ...accountRows[tipo], [place]: lazy(load) };
}
