/** Minutes and seconds, as on a timer: 2:05. */
export const reloj = (segundos: number) =>
  `${Math.floor(segundos / 60)}:${String(segundos % 60).padStart(2, '0')}`;
