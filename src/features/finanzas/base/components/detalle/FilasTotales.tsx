/*
 * Lists base, tax, retention and total as label and value rows. The figures are shown as given:
 * nothing is added up or checked here.
 */
import { euros } from '@/shared/format/dinero';
import { FilaDato } from '@/shared/ui/basics/FilaDato';

export type Totales = Record<'base' | 'iva' | 'retencion' | 'total', number | null>;

interface FilasTotalesProps {
  totales: Totales;
  signoRetencion?: '-' | '−';
}

/** What the lines of an invoice add up to. */
export function FilasTotales({ totales, signoRetencion = '−' }: FilasTotalesProps) {
  // The retention loses its own sign before `signoRetencion` goes in front, so 15 and -15 read the
  // same; 0 and null drop the row.
  const { base, iva, retencion, total } = totales;
  return (
    <>
      <FilaDato label="Base" value={euros(base)} />
      <FilaDato label="IVA" value={euros(iva)} />
      {retencion ? <FilaDato label="Retención" value={signoRetencion + euros(Math.abs(retencion))} /> : null}
      <FilaDato label="Total" value={euros(total)} strong divider />
    </>
  );
}
