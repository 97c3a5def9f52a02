import { padded } from './calendario';

/** "guardado el 05/01": when a copy was put on the phone, from milliseconds. */
export function textoGuardado(ms: number) {
  const date = new Date(ms);
  return `guardado el ${padded(date.getDate())}/${padded(date.getMonth() + 1)}`;
}
