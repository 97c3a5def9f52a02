/*
 * Shows the totals of a manual purchase and, when it has to match a bank charge, that charge and
 * whether the lines add up to it.
 */
import { StyleSheet } from 'react-native';

import { FilasTotales, SeccionDocumento } from '@/features/finanzas/base';
import { euros, textoDiferencia } from '@/shared/format/dinero';
import type { cuadreDeLineas } from '@/shared/format/importes';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

interface TotalManualProps {
  /**
   * Taken from the return type of the function, so a change in its result shows up here as a type
   * error instead of a stale copy.
   */
  cuadre: ReturnType<typeof cuadreDeLineas>;
  /** The bank's charge that the lines have to add up to. */
  cargo: number | null;
}

/**
 * With `cargo` null there is nothing to match, so `cuadra` is not read and just the totals appear.
 * A charge of 0 is still a charge: it gets its row and its notice.
 */
export const TotalManual = ({ cuadre, cargo }: TotalManualProps) => (
  <SeccionDocumento titulo="Total">
    <FilasTotales totales={cuadre} />
    {cargo === null ? null : (
      <>
        <FilaDato label="Importe del movimiento" value={euros(cargo)} />
        <LineaAviso tone={cuadre.cuadra ? 'success' : 'danger'} style={styles.cuadre}>
          {cuadre.cuadra
            ? 'Cuadra con el movimiento'
            : `No cuadra: las líneas suman ${textoDiferencia(cuadre.diferencia)} respecto al movimiento`}
        </LineaAviso>
      </>
    )}
  </SeccionDocumento>
);

const styles = StyleSheet.create({ cuadre: { marginVertical: space.s } });
