/*
 * Offers to resume a draft that was left unsaved, or to drop it and begin again. Both choices go
 * to the caller; the draft is only read, for its time and its saving state.
 */
import { horaLocal } from '@/shared/format/horas';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';

import type { BorradorTramite } from '../../types';

interface CapturaSinGuardarProps {
  borrador: BorradorTramite;
  onRetomar: () => void;
  onEmpezar: () => void;
}

export function CapturaSinGuardar({ borrador, onRetomar, onEmpezar }: CapturaSinGuardarProps) {
  const cuando = new Date(borrador.actualizadoEn);
  // `getMonth()` counts from 0, so March gives 2 and is shown as 3. Day and month are not padded
  // with zeros.
  const dia = `${cuando.getDate()}/${cuando.getMonth() + 1}/${cuando.getFullYear()}`;
  // Starting over is disabled while the draft is being saved, so it cannot be discarded halfway
  // through; resuming stays possible.
  return (
    <Pantalla
      footer={
        <>
          <Button size="lg" icon="play" onPress={onRetomar}>
            Retomar captura
          </Button>
          <Button variant="ghost" disabled={borrador.guardado.estado === 'guardando'} onPress={onEmpezar}>
            Empezar de nuevo
          </Button>
        </>
      }
    >
      <Mensaje
        icon="file-text"
        title="Hay una captura sin guardar"
        text={`Quedó a medias el ${dia} a las ${horaLocal(cuando)}. Puedes retomarla donde la dejaste.`}
      />
    </Pantalla>
  );
}
