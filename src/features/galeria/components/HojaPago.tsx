/*
 * Imitates a payment form whose save always fails, to try how the sheet closes, waits and reports
 * an error. The amount governs it: while it is empty the save button is disabled and the sheet
 * closes without asking.
 */
import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { Hoja } from '@/shared/ui/layers/Hoja';

interface HojaPagoProps {
  visible: boolean;
  onClose: () => void;
}

/** A form in a sheet: it asks before it forgets what was typed, and stays when it cannot be saved. */
export function HojaPago({ visible, onClose }: HojaPagoProps) {
  const [importe, setImporte] = useState('');
  const [fecha, setFecha] = useState('2026-02-05');
  const [guardando, setGuardando] = useState(false);

  async function cerrar() {
    // An empty importe short-circuits the dialog. With '25' typed, onClose runs only after a yes;
    // a changed date alone does not ask.
    const sale =
      !importe || (await confirmar({ title: '¿Descartar el pago?', yes: 'Descartar', danger: true }));
    if (sale) onClose();
  }

  // Shows the busy state for 600 ms and then an error toast. It neither calls onClose nor clears
  // the fields, so the amount is still there for another try.
  function guardar() {
    setGuardando(true);
    setTimeout(() => {
      setGuardando(false);
      showToast('Sin conexión. Inténtalo de nuevo.', 'error', 'No se pudo guardar');
    }, 600);
  }

  return (
    <Hoja
      visible={visible}
      onClose={() => void cerrar()}
      loading={guardando}
      title="Registrar pago"
      footer={
        <Button size="lg" loading={guardando} disabled={!importe} onPress={guardar}>
          Guardar
        </Button>
      }
    >
      <Campo
        label="Importe"
        inputMode="decimal"
        value={importe}
        onChangeText={setImporte}
        right={<Text tone="muted">€</Text>}
      />
      <FechaPicker label="Día del pago" value={fecha} onChange={setFecha} maxHoy />
    </Hoja>
  );
}
