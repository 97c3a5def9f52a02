import { useRef } from 'react';

import { HojaInferior } from '@/features/finanzas/base';

import type { Origen } from '../../rules/captura/origenes';
import { Origenes } from './Origenes';

interface OrigenSheetProps {
  visible: boolean;
  titulo?: string;
  onClose: () => void;
  /** Called once the sheet has gone, so leave it mounted: an iPhone would close a picker along with it. */
  onElegir: (origen: Origen) => void;
}

export function OrigenSheet({
  visible,
  titulo = 'Nueva factura recibida',
  onClose,
  onElegir,
}: OrigenSheetProps) {
  const elegido = useRef<Origen | null>(null);

  function alCerrarse() {
    const origen = elegido.current;
    elegido.current = null;
    if (origen) onElegir(origen);
  }

  return (
    <HojaInferior visible={visible} title={titulo} onClose={onClose} onClosed={alCerrarse}>
      <Origenes
        onElegir={(origen) => {
          elegido.current = origen;
          onClose();
        }}
      />
    </HojaInferior>
  );
}
