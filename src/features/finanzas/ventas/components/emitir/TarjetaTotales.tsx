/*
 * Lists the totals of an invoice from the taxable base down to the final amount, with the VAT
 * groups and any withholding between them. The figures arrive already worked out in `totales`;
 * here they are only filtered, labelled and formatted.
 */
import { StyleSheet } from 'react-native';

import { textoDecimal } from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { juntar } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { space } from '@/shared/ui/theme/tokens';

import type { TotalesVenta } from '../../rules/totalesVenta';

interface TarjetaTotalesProps {
  totales: TotalesVenta;
  /** Each VAT row names the base that it is taken on. */
  conBases?: boolean;
}

export function TarjetaTotales({ totales, conBases = false }: TarjetaTotalesProps) {
  // A group whose VAT comes to 0 gets no row unless it is exempt: a 0 % group is left out, while
  // an exempt one stays to be named.
  const { base, desglose, conRetencion, irpf_pct, retencion, total } = totales;
  return (
    <Card role="group" aria-label="Totales" style={styles.card}>
      <FilaDato label="Base imponible" value={euros(base)} />
      {desglose
        .filter((grupo) => grupo.cuota !== 0 || grupo.exenta)
        .map((grupo) => {
          // Also serves as the React key, so there may be no more than one exempt group and one
          // group per rate.
          const nombre = grupo.exenta ? 'Exento' : `IVA ${textoDecimal(grupo.iva_pct)} %`;
          const label = conBases ? `${nombre} (${euros(grupo.base)})` : nombre;
          return <FilaDato key={nombre} label={label} value={euros(grupo.cuota)} />;
        })}
      {conRetencion ? (
        <FilaDato
          label={juntar(' ', 'Retención IRPF', irpf_pct !== null && `${textoDecimal(irpf_pct)} %`)}
          value={euros(-Math.abs(retencion))}
        />
      ) : null}
      <FilaDato label="Total" value={euros(total)} strong divider />
    </Card>
  );
}

/**
 * The withholding row is written with `-Math.abs`, so 15 and -15 both appear as -15.
 */
const styles = StyleSheet.create({ card: { paddingVertical: space.s } });
