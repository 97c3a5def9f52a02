import type { Href } from 'expo-router';

/** A piece of a home knows where it leads; the home takes the user there. */
export interface Abre {
  onOpen: (destino: Href) => void;
}
