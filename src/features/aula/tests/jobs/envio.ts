import type { Intento, Paso } from '../rules/intento';

/** How an attempt reaches the platform. */
export interface Envio {
  /** Told each answer as it is chosen. */
  responder?: (orden: number, opcion: number) => void;
  /** Hands the attempt in and gives the step that follows. Called again, it repeats what failed. */
  finalizar: (intento: Intento) => Promise<Paso>;
  /** Gives the steps that come unasked, as a result that the queue got later, until the returned function is called. */
  seguir?: (dar: (paso: Paso) => void) => () => void;
  /** The student leaves before the result. */
  abandonar?: () => void;
}

/** One opening of the player. */
export interface Apertura {
  /** By it the platform knows an attempt that it already holds. */
  uuid: string;
  inicio: Date;
}
