/*
 * Lists the payments registered for an invoice, labelled by date and bank account, and ends with
 * what is left to pay when that is known; without payments it renders nothing, not even the
 * pending amount.
 */
import { SeccionDocumento } from '@/features/finanzas/base';
import { fechaCorta } from '@/shared/format/diasContables';
import { euros } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { FilaDato } from '@/shared/ui/basics/FilaDato';

import type { Recibida } from '../../services/registros';

export const PagosRecibida = ({ recibida: { movimientos, pendiente } }: { recibida: Recibida }) =>
  movimientos.length === 0 ? null : (
    <SeccionDocumento titulo="Pagos registrados">
      {movimientos.map(({ fecha, cuenta_bancaria, importe }, i) => (
        <FilaDato key={i} label={unir(fechaCorta(fecha), cuenta_bancaria)} value={euros(importe)} />
      ))}
      {pendiente === null ? null : <FilaDato label="Pendiente" value={euros(pendiente)} strong divider />}
    </SeccionDocumento>
  );
