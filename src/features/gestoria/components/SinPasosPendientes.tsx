/*
 * Tells the user that a procedure has no capture steps left, with a button to close. When the
 * office still has something to see to, the title limits itself to what the phone can do and the
 * office's list follows.
 */
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { signal } from '@/shared/ui/theme/tokens';

import type { PendienteOficina } from '../services/tramites';
import { PendientesOficina } from './PendientesOficina';

interface SinPasosPendientesProps {
  tramiteId: number;
  /**
   * May be empty: the title then speaks of the whole capture, and PendientesOficina renders
   * nothing.
   */
  pendientesOficina: readonly PendienteOficina[];
  onCerrar: () => void;
}

/** A procedure that lacks nothing that a phone could capture. */
export const SinPasosPendientes = ({ tramiteId, pendientesOficina, onCerrar }: SinPasosPendientesProps) => (
  <Pantalla
    footer={
      <Button size="lg" onPress={onCerrar}>
        Cerrar
      </Button>
    }
  >
    <Mensaje
      icon="check-circle"
      color={signal.good}
      title={
        pendientesOficina.length > 0
          ? `Desde el móvil no falta nada en el trámite #${tramiteId}.`
          : `El trámite #${tramiteId} no tiene pasos de captura pendientes.`
      }
    />
    <PendientesOficina pendientes={pendientesOficina} />
  </Pantalla>
);
