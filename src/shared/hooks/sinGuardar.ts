import { useEffect } from 'react';

type Pregunta = () => boolean;

const preguntas = new Set<Pregunta>();

/** For what is held in memory alone, whichever screen is open. Gives the way to stop asking. */
export function preguntarSinGuardar(pregunta: Pregunta) {
  preguntas.add(pregunta);
  return () => void preguntas.delete(pregunta);
}

/** For a screen that holds something entered and not handed in. */
export function useSinGuardar(hayDatos: boolean) {
  useEffect(() => (hayDatos ? preguntarSinGuardar(() => true) : undefined), [hayDatos]);
}

/** Whether a restart of the app would lose what somebody has entered. */
export const haySinGuardar = () => [...preguntas].some((pregunta) => pregunta());
