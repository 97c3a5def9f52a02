import { useState } from 'react';

import { RecordatorioSiguienteCheck, useSiguienteMismoDia } from '@/features/agenda';
import { Text } from '@/shared/ui/basics/Text';
import { Campo } from '@/shared/ui/forms/Campo';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { Hoja } from '@/shared/ui/layers/Hoja';

import { useAnularClase } from '../../hooks/useAccionesClase';
import { PieHoja } from './PieHoja';

interface HojaAnularProps {
  claseId: number;
  visible: boolean;
  onClose: () => void;
  onAnulada: () => void;
}

/** The motive and the notice stay as they were left; the reminder is ticked anew at each opening. */
export function HojaAnular({ claseId, visible, onClose, onAnulada }: HojaAnularProps) {
  const [motivo, setMotivo] = useState('');
  const [avisarWhatsapp, setAvisarWhatsapp] = useState(false);
  const [recordar, setRecordar] = useState(true);
  const siguiente = useSiguienteMismoDia(visible ? claseId : null).data ?? null;
  const { handleCancelar, cancelando } = useAnularClase(claseId);
  if (!visible && !recordar) setRecordar(true);

  async function cancelar() {
    if (!(await handleCancelar({ motivo, avisarWhatsapp, siguiente, recordar }))) return;
    setMotivo('');
    onClose();
    onAnulada();
  }

  return (
    <Hoja
      visible={visible}
      title="Anular la clase"
      onClose={onClose}
      footer={
        <PieHoja
          danger
          text="Cancelar"
          busyText="Cancelando…"
          busy={cancelando}
          onPress={() => void cancelar()}
          onClose={onClose}
        />
      }
    >
      <Text tone="muted">Queda anotado; si avisas, el alumno recibe un WhatsApp.</Text>
      <Campo
        multiline
        label="Motivo de cancelación"
        placeholder="Ej: alumno no se presenta"
        value={motivo}
        onChangeText={setMotivo}
      />
      <FilaCasilla
        label="Avisar al alumno por WhatsApp"
        help={avisarWhatsapp ? 'Se le enviará el aviso al anular' : 'No se le enviará nada'}
        checked={avisarWhatsapp}
        onToggle={() => setAvisarWhatsapp(!avisarWhatsapp)}
      />
      <RecordatorioSiguienteCheck
        siguiente={siguiente}
        marcado={recordar}
        onToggle={() => setRecordar(!recordar)}
      />
    </Hoja>
  );
}
