/** Seconds that an evaluation leaves from `ahora` on: never none, so that a test out of time still finishes itself. */
export function segundosRestantes(
  { minutos, inicio, preguntas }: { minutos: number | null; inicio: string | null; preguntas: number },
  ahora: number,
) {
  const permitidos = (minutos ?? preguntas) * 60;
  const abierta = inicio === null ? NaN : Date.parse(inicio);
  const gastados = Number.isNaN(abierta) ? 0 : Math.max(0, Math.floor((ahora - abierta) / 1000));
  return Math.max(1, permitidos - gastados);
}
