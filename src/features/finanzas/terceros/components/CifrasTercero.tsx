/*
 * Shows a third party's figures for a period, with one block per role that the summary holds, so
 * somebody who both buys and sells gets two. Each press builds the route to the matching invoices
 * and hands it to `onAbrir`, which does the navigating.
 */
import type { Href } from 'expo-router';

import { rutaComprasDeTercero, rutaVentasDeTercero } from '@/features/finanzas/base';
import type { Rango } from '@/shared/format/periodos';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';

import { sinDocumentos } from '../rules/tercero';
import type { Tercero } from '../services/terceros';
import { BloqueRol } from './BloqueRol';

interface CifrasTerceroProps {
  tercero: Tercero;
  /**
   * It must be the period that `resumen` was computed for: it goes into the routes, and another
   * one would open lists that do not match the amounts.
   */
  rango: Rango;
  onAbrir: (ruta: Href) => void;
}

/** What passed between the company and a third party in a period. */
export function CifrasTercero({ tercero: { id, resumen }, rango, onAbrir }: CifrasTerceroProps) {
  if (sinDocumentos(resumen))
    return (
      <Card>
        <Text strong>Sin documentos en este periodo</Text>
        <Text tone="muted">Prueba con un periodo más amplio.</Text>
      </Card>
    );
  // The settled amount is 'cobrado' in the sales route but 'pagado' in the purchases one.
  return (
    <>
      {resumen.como_cliente ? (
        <BloqueRol
          rol="cliente"
          resumen={resumen.como_cliente}
          onFacturado={() => onAbrir(rutaVentasDeTercero(id, 'facturado', rango))}
          onCobrado={() => onAbrir(rutaVentasDeTercero(id, 'cobrado', rango))}
          onPendiente={() => onAbrir(rutaVentasDeTercero(id, 'pendiente', rango))}
        />
      ) : null}
      {resumen.como_proveedor ? (
        <BloqueRol
          rol="proveedor"
          resumen={resumen.como_proveedor}
          onFacturado={() => onAbrir(rutaComprasDeTercero(id, 'facturado', rango))}
          onCobrado={() => onAbrir(rutaComprasDeTercero(id, 'pagado', rango))}
          onPendiente={() => onAbrir(rutaComprasDeTercero(id, 'pendiente', rango))}
        />
      ) : null}
    </>
  );
}
