/*
 * Gathers what a cancellation sends along and hands it to `anular` in one call. The two ticks live
 * here, while the motive lives in `HojaCancelarClase` and arrives, already trimmed, only on
 * confirming.
 */
import { useState } from 'react';

import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';

import { useAnularClase } from '../../hooks/acciones/useAnularClase';
import { useSiguienteMismoDia } from '../../queries';
import type { Clase } from '../../services/agenda';
import { HojaCancelarClase } from './HojaCancelarClase';
import { RecordatorioSiguienteCheck } from './RecordatorioSiguienteCheck';

interface CancelarProps {
  clase: Clase | null;
  onClose: () => void;
}

/** The agenda's cancellation: any motive will do, and the student can be told, and reminded of their next class. */
export const CancelarConAvisos = (props: CancelarProps) => (
  <CadaApertura visible={props.clase !== null}>
    <Cancelar {...props} />
  </CadaApertura>
);

function Cancelar({ clase, onClose }: CancelarProps) {
  const [avisar, setAvisar] = useState(false);
  // Ticked from the start, even before `siguiente` has arrived. Without a next class the checkbox
  // renders nothing, and `anular` then gets that null or undefined as `recordar`.
  const [recordar, setRecordar] = useState(true);
  const { data: siguiente } = useSiguienteMismoDia(clase && clase.id);
  // `onClose` goes to the hook as well as to the sheet. A motive of spaces alone comes back as an
  // empty string, so the `||` turns it into "Sin motivo".
  const { anular, anulando } = useAnularClase(clase, onClose);
  return (
    <HojaCancelarClase
      clase={clase}
      label="Motivo (opcional)"
      placeholder="Si lo dejas vacío se registra «Sin motivo»"
      loading={anulando}
      onClose={onClose}
      onConfirm={(motivo) =>
        anular({
          motivo: motivo || 'Sin motivo',
          avisarWhatsapp: avisar,
          recordar: recordar ? siguiente : null,
        })
      }
    >
      <FilaCasilla
        label="Avisar al alumno por WhatsApp"
        checked={avisar}
        onToggle={() => setAvisar(!avisar)}
      />
      <RecordatorioSiguienteCheck
        siguiente={siguiente}
        marcado={recordar}
        onToggle={() => setRecordar(!recordar)}
      />
    </HojaCancelarClase>
  );
}
