/*
 * Draws the lines of one invoice as amount rows, with its totals below, and words the taxes of a
 * single line. The caller passes `detalleDe` to give the small text of each row; the component
 * does not call `impuestosDeLinea` by itself.
 */
import { unir } from '@/shared/format/texto';

import { FilaImporte, SinFilas } from './FilaImporte';
import { FilasTotales, type Totales } from './FilasTotales';
import { SeccionDocumento } from './SeccionDocumento';

interface Linea {
  concepto: string | null;
  base: number | null;
  /**
   * Null leaves the rate out of the text, whereas 0 still reads "IVA 0 %". An exempt line reads
   * "Exenta" whatever stands here.
   */
  iva_pct: number | null;
  exenta: boolean;
  /**
   * Null and 0 alike leave the withholding out.
   */
  retencion_pct: number | null;
}

/**
 * The decimal point becomes a comma: 5.2 gives "5,2 %" and 21 gives "21 %".
 */
const porCiento = (pct: number) => `${String(pct).replace('.', ',')} %`;

/** "IVA 21 % · Ret. 15 %" */
export const impuestosDeLinea = ({ exenta, iva_pct, retencion_pct }: Linea) =>
  unir(
    exenta ? 'Exenta' : iva_pct !== null && `IVA ${porCiento(iva_pct)}`,
    retencion_pct ? `Ret. ${porCiento(retencion_pct)}` : null,
  );

interface LineasDocumentoProps<Suya> {
  titulo: string;
  documento: { lineas: Suya[] } & Totales;
  detalleDe: (linea: Suya) => string;
  signoRetencion: '-' | '−';
}

/** The lines of an invoice and what they add up to. */
export function LineasDocumento<Suya extends Linea>(props: LineasDocumentoProps<Suya>) {
  const { titulo, documento, detalleDe, signoRetencion } = props;
  const { lineas } = documento;
  return (
    <SeccionDocumento titulo={titulo}>
      {lineas.length === 0 ? <SinFilas>Sin líneas</SinFilas> : null}
      {lineas.map((linea, i) => (
        <FilaImporte
          key={i}
          texto={linea.concepto ?? 'Sin concepto'}
          detalle={detalleDe(linea)}
          importe={linea.base}
        />
      ))}
      <FilasTotales totales={documento} signoRetencion={signoRetencion} />
    </SeccionDocumento>
  );
}
