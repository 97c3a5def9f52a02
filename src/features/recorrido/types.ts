/** Latitude and longitude with six decimals, and the second since the epoch. */
export type Punto = [lat: number, lng: number, segundo: number];

/** Whose route it is: the account, in lower case, and the identity as which the class was given. */
export interface Propietario {
  ownerEmail?: string | null;
  identidadId?: number | null;
}

/** The one route that this phone is recording. */
export interface Grabacion extends Propietario {
  claseId: number;
  /** Points that are in no segment yet, oldest first. */
  buffer: Punto[];
  nextSeq: number;
  startedAt: string;
}

/** A piece of a route that waits to be sent. */
export interface Tramo extends Propietario {
  localId: string;
  claseId: number;
  seq: number;
  puntos: Punto[];
  /** It closes the route of its class. */
  cerrar: boolean;
  retries: number;
  /** The platform refused it: it only stays until the instructor has been told. */
  rechazado?: boolean;
}
