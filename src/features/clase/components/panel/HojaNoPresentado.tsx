/*
 * Marks the student of a class as absent, with a motive that may be left empty. `confirmar` waits
 * for the write and, if it went well, clears and closes the sheet before it tells the parent.
 */
import { useState } from 'react';

import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { Hoja } from '@/shared/ui/layers/Hoja';

import { useMarcarNoPresentado } from '../../hooks/useAccionesClase';
import { PieHoja } from './PieHoja';

interface HojaNoPresentadoProps {
  claseId: number;
  visible: boolean;
  onClose: () => void;
  onMarcado: () => void;
}

export function HojaNoPresentado({ claseId, visible, onClose, onMarcado }: HojaNoPresentadoProps) {
  const [motivo, setMotivo] = useState('');
  const { handleMarcarNoShow, marcando } = useMarcarNoPresentado(claseId);

  // Every way of closing forgets the motive, so the next opening starts with an empty field.
  function cerrar() {
    setMotivo('');
    onClose();
  }

  async function confirmar() {
    // A falsy answer means that nothing was marked: the sheet stays open and keeps the text for
    // another try.
    if (!(await handleMarcarNoShow(motivo))) return;
    cerrar();
    onMarcado();
  }

  return (
    <Hoja
      visible={visible}
      title="Marcar como no presentado"
      backdropCloses={false}
      onClose={cerrar}
      footer={
        <PieHoja
          text="Confirmar"
          busyText="Guardando…"
          busy={marcando}
          onPress={() => void confirmar()}
          onClose={cerrar}
        />
      }
    >
      <Text tone="muted">El alumno se descontará una clase. Puedes añadir un motivo (opcional).</Text>
      <Quieto value={marcando}>
        <Caja
          multiline
          accessibilityLabel="Motivo (opcional)"
          placeholder="Motivo (opcional)"
          value={motivo}
          onChangeText={setMotivo}
        />
      </Quieto>
    </Hoja>
  );
}
