/*
 * Puts BarraCuenta above the PaginaPendiente that stands at the registro address.
 */
import { BarraCuenta } from '@/features/cuenta';
import { PaginaPendiente } from '@/shared/navigation/PaginaPendiente';

export default function Registro() {
  return (
    <>
      <BarraCuenta />
      <PaginaPendiente page="registro" />
    </>
  );
}
