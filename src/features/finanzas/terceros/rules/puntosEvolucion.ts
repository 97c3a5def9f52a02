export const MARGEN = { lado: 12, arriba: 14, abajo: 22 };

/** Where each month stands in a chart of that size, and how its label is set, if it has one. */
export function puntosEvolucion(
  meses: readonly { mes: string; importe: number }[],
  ancho: number,
  alto: number,
) {
  const ultimo = meses.length - 1;
  const util = Math.max(0, ancho - 2 * MARGEN.lado);
  const altura = alto - MARGEN.arriba - MARGEN.abajo;
  const mayor = Math.max(0, ...meses.map(({ importe }) => Math.abs(importe)));
  const cada = meses.length > 8 ? Math.ceil(meses.length / 6) : 1;

  function anclaDe(i: number) {
    if (ultimo === 0) return 'middle';
    if (i === ultimo) return 'end';
    if (i === 0) return 'start';
    return i % cada === 0 ? 'middle' : null;
  }

  return meses.map(
    ({ mes, importe }, i) =>
      ({
        mes,
        x: MARGEN.lado + (ultimo > 0 ? (i * util) / ultimo : util / 2),
        y: MARGEN.arriba + altura - (mayor > 0 ? (Math.abs(importe) / mayor) * altura : 0),
        ultimo: i === ultimo,
        ancla: anclaDe(i),
      }) as const,
  );
}
