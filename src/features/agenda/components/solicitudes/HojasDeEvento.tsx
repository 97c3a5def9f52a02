import { useConceptosAgenda } from '../../hooks/solicitudes/useConceptosAgenda';
import { eventoEditable } from '../../rules/tramos';
import type { EventoAgenda } from '../../services/agenda';
import { EventoDetalleSheet } from './EventoDetalleSheet';
import { RetirarEventoSheet } from './RetirarEventoSheet';

interface HojasDeEventoProps {
  /** The event that is open, if any. */
  evento: EventoAgenda | null;
  onClose: () => void;
  onVerMisSolicitudes: () => void;
}

/** Opens an event in the sheet that fits it: to change it when it is the instructor's own, else to withdraw it. */
export function HojasDeEvento({ evento, onClose, onVerMisSolicitudes }: HojasDeEventoProps) {
  const conceptos = useConceptosAgenda();
  const editable = evento !== null && eventoEditable(evento, conceptos);
  return (
    <>
      <EventoDetalleSheet evento={editable ? evento : null} onClose={onClose} />
      <RetirarEventoSheet
        evento={editable ? null : evento}
        onClose={onClose}
        onVerMisSolicitudes={onVerMisSolicitudes}
      />
    </>
  );
}
