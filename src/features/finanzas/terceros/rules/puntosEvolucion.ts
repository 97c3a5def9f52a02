import { etiquetaMesCorta } from '@/shared/format/diasContables';

export const MARGEN = { lado: 12, arriba: 14, abajo: 22 };

/** In a narrower chart the two outer labels move into the margins, or they would touch their neighbours. */
const ESTRECHO = 300;
const HACIA_FUERA = 10;
/** A character of a label, and the room between two of them. */
const LETRA = 6;
const HUECO = 2;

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
  const fuera = ancho < ESTRECHO && ultimo > 0 ? HACIA_FUERA : 0;

  const xDe = (i: number) => MARGEN.lado + (ultimo > 0 ? (i * util) / ultimo : util / 2);
  const textos = meses.map(({ mes }) => etiquetaMesCorta(mes));
  const anchoTexto = (i: number) => (textos[i] ?? '').length * LETRA;

  /** The first and the last label always stand: another has to fit between them. */
  function cabe(i: number) {
    const medio = anchoTexto(i) / 2 + HUECO;
    const desde = xDe(0) - fuera + anchoTexto(0);
    const hasta = xDe(ultimo) + fuera - anchoTexto(ultimo);
    return xDe(i) - medio >= desde && xDe(i) + medio <= hasta;
  }

  function etiquetaDe(i: number) {
    const texto = textos[i];
    if (ultimo === 0) return { texto, x: xDe(i), ancla: 'middle' } as const;
    if (i === ultimo) return { texto, x: xDe(i) + fuera, ancla: 'end' } as const;
    if (i === 0) return { texto, x: xDe(i) - fuera, ancla: 'start' } as const;
    return i % cada === 0 && cabe(i) ? ({ texto, x: xDe(i), ancla: 'middle' } as const) : null;
  }

  return meses.map(({ mes, importe }, i) => ({
    mes,
    x: xDe(i),
    y: MARGEN.arriba + altura - (mayor > 0 ? (Math.abs(importe) / mayor) * altura : 0),
    ultimo: i === ultimo,
    etiqueta: etiquetaDe(i),
  }));
}
