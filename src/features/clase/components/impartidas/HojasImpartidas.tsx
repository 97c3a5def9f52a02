/*
 * Puts the sheets for copying and for cancelling a class side by side, both closed through the
 * same callback. The days a copy may go to are counted from hoy and their classes are loaded here,
 * apart from the list that opened the sheet.
 */
import {
  buildClaseCountByDay,
  type Clase,
  CopiarClaseModal,
  HojaCancelarClase,
  useAnularClase,
  useMiAgenda,
} from '@/features/agenda';
import { addDays, generarRango28 } from '@/shared/format/dias';
import { showToast } from '@/shared/ui/feedback/showToast';

/**
 * The toast below spells this number out, so the two have to change together.
 */
const MOTIVO_MINIMO = 3;

interface HojasImpartidasProps {
  hoy: Date;
  /** The class for which each sheet is open. */
  copiada: Clase | null;
  cancelada: Clase | null;
  onClose: () => void;
}

/** Copies or cancels a class of the review. A copy may go to days that the period does not hold. */
export function HojasImpartidas({ hoy, copiada, cancelada, onClose }: HojasImpartidasProps) {
  const dias = generarRango28(hoy);
  // The range ends one day after the last day offered. The assertion holds as long as dias has at
  // least one day.
  const destinos = useMiAgenda({ desde: dias[0], hasta: addDays(dias.at(-1)!, 1) });
  const clases = destinos.data?.clases ?? [];
  const { anular, anulando } = useAnularClase(cancelada, onClose);

  // A reason of two letters brings up the toast and anular is not called; one of three goes
  // through.
  function confirmarCancelar(motivo: string) {
    if (motivo.length >= MOTIVO_MINIMO) anular({ motivo });
    else showToast('Introduce al menos 3 caracteres.', 'warning', 'Motivo requerido');
  }

  return (
    <>
      <CopiarClaseModal
        clase={copiada}
        dias={dias}
        clases={clases}
        claseCountByDay={buildClaseCountByDay(clases)}
        consulta={destinos}
        hoy={hoy}
        onClose={onClose}
      />
      <HojaCancelarClase
        clase={cancelada}
        label="Motivo de cancelación"
        placeholder="Ej: lluvia / alumno no se presenta"
        loading={anulando}
        onClose={onClose}
        onConfirm={confirmarCancelar}
      />
    </>
  );
}
