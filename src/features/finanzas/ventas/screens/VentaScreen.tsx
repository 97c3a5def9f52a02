/*
 * Shows one invoice: a single query feeds the title, the frame, which receives the query itself,
 * and the detail, which appears once there is data.
 */
import { useState } from 'react';

import { MarcoDocumento } from '@/features/finanzas/base';
import { useIr } from '@/shared/navigation/useIr';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';

import { FichaVenta } from '../components/detalle/FichaVenta';
import { useVenta } from '../queries';
import { tituloVenta } from '../rules/textosVenta';

export function VentaScreen({ id }: { id: number }) {
  const ir = useIr();
  const consulta = useVenta(id);
  const venta = consulta.data;
  // Kept here because the button that opens the menu is in the header, while the menu itself
  // belongs to `FichaVenta`.
  const [menu, setMenu] = useState(false);
  return (
    <MarcoDocumento
      title={venta ? tituloVenta(venta) : 'Factura'}
      consulta={consulta}
      right={
        venta && <BotonIcono icon="more-horizontal" label="Más acciones" onPress={() => setMenu(true)} />
      }
    >
      {venta && (
        <FichaVenta venta={venta} menu={{ visible: menu, onClose: () => setMenu(false) }} onIr={ir} />
      )}
    </MarcoDocumento>
  );
}
