/*
 * Edits the pickup place of a class as one line of text and saves it trimmed. The footer button
 * and the "done" key of the keyboard both lead to `guardar`.
 */
import { useState } from 'react';

import { type Clase, useActualizarUbicacion } from '@/features/agenda';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Caja } from '@/shared/ui/forms/Caja';
import { Hoja } from '@/shared/ui/layers/Hoja';

import { avisarFallo } from '../../hooks/avisarFallo';
import { PieHoja } from './PieHoja';

interface HojaRecogidaProps {
  clase: Clase;
  visible: boolean;
  onClose: () => void;
}

/** Begins with the place that the class has. An empty text takes it away. */
export function HojaRecogida({ clase, visible, onClose }: HojaRecogidaProps) {
  // The class is read only when the component mounts, so a later change of its place does not
  // overwrite what is being typed.
  const [texto, setTexto] = useState(clase.ubicacion_recogida ?? '');
  const { mutateAsync, isPending } = useActualizarUbicacion();
  // Asked when the answer arrives, because the sheet may have been closed in the meantime. The
  // toast appears either way.
  const sigueAbierta = useSigueAbierta(visible);

  function guardar() {
    // The keyboard key does not pass through the footer button, so its busy state alone would not
    // stop a second save.
    if (isPending) return;
    void mutateAsync({ claseId: clase.id, ubicacion: texto.trim() }).then(() => {
      if (sigueAbierta()) onClose();
      showToast('Ubicación actualizada.', 'success', 'Guardado');
    }, avisarFallo('No se pudo guardar la ubicación'));
  }

  return (
    <Hoja
      visible={visible}
      title="Recogida / ubicación"
      backdropCloses={false}
      onClose={onClose}
      footer={
        <PieHoja text="Guardar" busyText="Guardando…" busy={isPending} onPress={guardar} onClose={onClose} />
      }
    >
      <Caja
        autoFocus
        accessibilityLabel="Punto de recogida"
        placeholder="Ej: Getafe · Calle Mayor, 12"
        returnKeyType="done"
        editable={!isPending}
        value={texto}
        onChangeText={setTexto}
        onSubmitEditing={guardar}
      />
    </Hoja>
  );
}
