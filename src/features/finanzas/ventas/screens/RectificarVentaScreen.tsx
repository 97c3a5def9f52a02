import { useState } from 'react';

import { mensajeDeError } from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { useAhora } from '@/shared/hooks/useAhora';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';

import { useVenta } from '../queries';
import { usePreviaRectificar } from '../queriesEmision';
import { type FormularioRectificativa, rectificativaInicial } from '../rules/formularioRectificativa';
import { EditorRectificativa } from './EditorRectificativa';

/** Reads the invoice and what the platform proposes for its correction, and then opens the form. */
export function RectificarVentaScreen({ id }: { id: number }) {
  const hoy = hoyMadrid(new Date(useAhora()));
  const venta = useVenta(id);
  const previa = usePreviaRectificar(id);

  // Built once, from a preview of this visit. Lines built from a later answer would have other keys, and an untouched
  // form would pass for a partial correction.
  const [inicial, setInicial] = useState<FormularioRectificativa | null>(null);
  if (!inicial && venta.data && previa.isSuccess && previa.isFetchedAfterMount)
    setInicial(rectificativaInicial(previa.data.lineas_negativas, venta.data.lineas, hoy));

  if (inicial && venta.data && previa.data)
    return <EditorRectificativa venta={venta.data} previa={previa.data} inicial={inicial} />;

  const error = (venta.data ? null : venta.error) ?? (previa.isFetchedAfterMount ? previa.error : null);
  return (
    <Pantalla>
      {error ? (
        <ErrorCarga
          icon="alert-circle"
          text={mensajeDeError(error)}
          loading={venta.isFetching || previa.isFetching}
          onRetry={() => Promise.all([venta.refetch(), previa.refetch()])}
        />
      ) : (
        <Cargando />
      )}
    </Pantalla>
  );
}
