/*
 * Offers to annul one collection of a sale, in a sheet titled with its amount and date. The
 * collection given by the parent opens the sheet, and null closes it.
 */
import { HojaInferior, Opcion, type PagoCobro } from '@/features/finanzas/base';
import { fechaCorta } from '@/shared/format/diasContables';
import { euros, numeroAsiento } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { useLastPresent } from '@/shared/hooks/useLastPresent';

interface OpcionesCobroProps {
  /** Null closes the sheet. */
  cobro: PagoCobro | null;
  onClose: () => void;
  onAnular: (cobro: PagoCobro) => void;
}

export function OpcionesCobro({ cobro, onClose, onAnular }: OpcionesCobroProps) {
  // The content is drawn from this value and the visibility from cobro, so the sheet can keep its
  // text while it closes. Nothing is rendered until there has been a collection.
  const mostrado = useLastPresent(cobro);
  if (!mostrado) return null;
  const { importe, fecha, cuenta_bancaria } = mostrado;
  const asiento = numeroAsiento(mostrado.asiento_numero);
  return (
    <HojaInferior
      visible={cobro !== null}
      onClose={onClose}
      title={`Cobro de ${euros(importe)} · ${fechaCorta(fecha)}`}
      subtitle={cuenta_bancaria ? unir(cuenta_bancaria, asiento && `asiento nº ${asiento}`) : undefined}
    >
      <Opcion
        rojo
        icono="x-circle"
        texto="Anular cobro"
        detalle="Anula el asiento; si está casado con el banco, se deshace desde Bancos"
        onPress={() => {
          // Closes before annulling, so that whatever the parent shows next does not meet this
          // sheet still open.
          onClose();
          onAnular(mostrado);
        }}
      />
    </HojaInferior>
  );
}
