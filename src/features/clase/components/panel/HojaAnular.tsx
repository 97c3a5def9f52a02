/*
 * Cancels a class after asking for a motive, with an optional WhatsApp notice and an optional
 * reminder of the student's next class that day. The form keeps its own state; `useAnularClase`
 * does the write and runs the callback given to it, which empties the motive, closes the sheet and
 * then tells the parent. While the write runs, `Quieto` gets the same busy flag as the footer.
 */
import { useState } from 'react';

import {
  type Clase,
  RecordatorioSiguienteCheck,
  useAnularClase,
  useSiguienteMismoDia,
} from '@/features/agenda';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { Hoja } from '@/shared/ui/layers/Hoja';

import { PieHoja } from './PieHoja';

/**
 * Counted after trimming: " no " has 2 characters left and is refused. The warning spells the
 * number out, so both must change together.
 */
const MOTIVO_MINIMO = 3;

interface HojaAnularProps {
  clase: Clase;
  visible: boolean;
  onClose: () => void;
  onAnulada: () => void;
}

/** The motive and the notice stay as they were left; the reminder is ticked anew at each opening. */
export function HojaAnular({ clase, visible, onClose, onAnulada }: HojaAnularProps) {
  const [motivo, setMotivo] = useState('');
  const [avisarWhatsapp, setAvisarWhatsapp] = useState(false);
  const [recordar, setRecordar] = useState(true);
  // Null stands for a closed sheet in the call, and for "none known yet" as well as "there is
  // none" in the result.
  const siguiente = useSiguienteMismoDia(visible ? clase.id : null).data ?? null;
  const { anular, anulando } = useAnularClase(clase, () => {
    setMotivo('');
    onClose();
    onAnulada();
  });
  // Set during the render instead of in an effect. The check of `recordar` is what ends it: the
  // next render finds it true and does not set it again.
  if (!visible && !recordar) setRecordar(true);
  // A tick alone is not enough: with `recordar` true but no next class, null is sent.
  const recordatorio = recordar ? siguiente : null;
  // Without the notice the student gets nothing only if no reminder goes out either, so the
  // sentence is withheld when there is one.
  const sinAviso = recordatorio ? undefined : 'No se le enviará nada';

  function handleCancelar() {
    const escrito = motivo.trim();
    if (escrito.length < MOTIVO_MINIMO)
      showToast('Introduce al menos 3 caracteres', 'warning', 'Motivo requerido');
    else anular({ motivo: escrito, avisarWhatsapp, recordar: recordatorio });
  }

  return (
    <Hoja
      visible={visible}
      title="Anular la clase"
      onClose={onClose}
      footer={
        <PieHoja
          danger
          // That of the "Anular" which led here: the word alone means "leave it" elsewhere.
          icon="x-circle"
          text="Cancelar"
          busyText="Cancelando…"
          busy={anulando}
          onPress={handleCancelar}
          onClose={onClose}
        />
      }
    >
      <Text tone="muted">Queda anotado; si avisas, el alumno recibe un WhatsApp.</Text>
      <Quieto value={anulando}>
        <Campo
          multiline
          label="Motivo de cancelación"
          placeholder="Ej: alumno no se presenta"
          value={motivo}
          onChangeText={setMotivo}
        />
        <FilaCasilla
          label="Avisar al alumno por WhatsApp"
          help={avisarWhatsapp ? 'Se le enviará el aviso al anular' : sinAviso}
          checked={avisarWhatsapp}
          onToggle={() => setAvisarWhatsapp(!avisarWhatsapp)}
        />
        <RecordatorioSiguienteCheck
          siguiente={siguiente}
          marcado={recordar}
          onToggle={() => setRecordar(!recordar)}
        />
      </Quieto>
    </Hoja>
  );
}
