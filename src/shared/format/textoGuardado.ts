import { diaMesNumerico } from './calendario';

/** "guardado el 05/01": when a copy was put on the phone, from milliseconds. */
export const textoGuardado = (ms: number) => `guardado el ${diaMesNumerico(new Date(ms))}`;
