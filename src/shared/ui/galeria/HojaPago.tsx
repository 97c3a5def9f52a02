/*
 * Plays through a payment that fails to save: pressing the button keeps the sheet busy for a
 * moment, then a toast reports the error and the amount is still there. Nothing is sent anywhere.
 */
import { useState } from 'react';

import { Button } from '../Button';
import { Campo } from '../Campo';
import { confirmar } from '../dialogos';
import { FechaPicker } from '../FechaPicker';
import { Hoja } from '../Hoja';
import { showToast } from '../showToast';
import { Text } from '../Text';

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
    // Only the amount counts as typed: when it is empty the sheet closes without a question, even
    // if the date was changed. '0' is text too, so it does ask.
    const sale =
      !importe || (await confirmar({ titulo: '¿Descartar el pago?', si: 'Descartar', peligro: true }));
    if (sale) onClose();
  }

  // `guardando` drives both the button's spinner and the sheet's `ocupada`, and is taken back
  // after 600 ms, before the toast.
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
      ocupada={guardando}
      titulo="Registrar pago"
      pie={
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
