import type { QueryKey } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';

import { useCuentaElegida } from '../../hooks/useCuentaElegida';
import { useDuda } from '../../hooks/useDuda';
import { pendienteAbsoluto } from '../../rules/movimiento';
import { HojaMovimiento, type HojaMovimientoProps } from './HojaMovimiento';

interface MovimientoSheetProps extends Omit<HojaMovimientoProps, 'eleccion' | 'duda'> {
  permitirAdministrador?: boolean;
  /** The key of the query that `pendiente` comes from. After an unknown outcome it is read again at once. */
  documento: QueryKey;
}

/**
 * Registers a payment or a collection. Leave it in place while its document is shown, also when nothing is pending: it
 * may still have to say that a payment whose answer was lost has arrived.
 */
export function MovimientoSheet({ permitirAdministrador, documento, ...hoja }: MovimientoSheetProps) {
  const { visible, onClose } = hoja;
  const pendiente = pendienteAbsoluto(hoja.pendiente);
  const eleccion = useCuentaElegida({ enabled: visible, permitirAdministrador });
  const duda = useDuda(documento);
  const estaDelante = useEstaDelante();

  const haCambiado = duda.pendienteAntes !== undefined && duda.pendienteAntes !== pendiente;
  const avisar = useEffectEvent(() => {
    onClose();
    duda.olvidar();
    if (visible || estaDelante())
      showToast('El pendiente ha cambiado: revísalo antes de repetir.', 'warning');
  });
  useEffect(() => {
    if (haCambiado) avisar();
  }, [haCambiado]);

  return (
    <CadaApertura visible={visible}>
      <HojaMovimiento
        {...hoja}
        visible={visible && !haCambiado}
        pendiente={pendiente}
        eleccion={eleccion}
        duda={duda}
      />
    </CadaApertura>
  );
}
