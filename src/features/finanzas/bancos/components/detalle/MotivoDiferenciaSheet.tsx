/*
 * Asks for a written reason before a match that does not add up is confirmed. The text lives here
 * until the button hands it, trimmed, to `onConfirmar`; the caller does the matching, says through
 * `ocupado` that it is under way and decides when the sheet closes.
 */
import { useState } from 'react';

import { HojaInferior } from '@/features/finanzas/base';
import { formatoEuro } from '@/shared/format/dinero';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Caja } from '@/shared/ui/forms/Caja';
import { Quieto } from '@/shared/ui/forms/Quieto';

/**
 * Counted after trimming, so blanks at the ends don't help: "  abc  " has 3 characters and keeps
 * the button disabled.
 */
const MOTIVO_MINIMO = 5;

interface MotivoDiferenciaSheetProps {
  visible: boolean;
  /**
   * Null when the amount is not known; the sentence then speaks of a small difference without a
   * figure.
   */
  diferencia: number | null;
  ocupado: boolean;
  onClose: () => void;
  onConfirmar: (motivo: string) => void;
}

/** Asks why a match leaves a difference. Inside a `CadaApertura` it starts empty each time. */
export function MotivoDiferenciaSheet({
  visible,
  diferencia,
  ocupado,
  onClose,
  onConfirmar,
}: MotivoDiferenciaSheetProps) {
  const [texto, setTexto] = useState('');
  const motivo = texto.trim();
  const corto = motivo.length < MOTIVO_MINIMO;
  // The sign is dropped, as the sentence only tells the size: -0.35 and 0.35 read the same.
  const cuanto =
    diferencia === null ? 'una pequeña diferencia' : `una diferencia de ${formatoEuro(Math.abs(diferencia))}`;
  return (
    <HojaInferior
      visible={visible}
      title="Las cifras no cuadran del todo"
      paddingBase={28}
      onClose={onClose}
      footer={
        <Button
          size="lg"
          icon="check"
          aria-label="Casar con diferencia"
          disabled={corto}
          loading={ocupado && 'icon'}
          onPress={() => onConfirmar(motivo)}
        >
          Casar con diferencia
        </Button>
      }
    >
      <Text tone="muted">
        {`Hay ${cuanto} entre el movimiento y lo seleccionado. Se asienta como ajuste si dices por qué.`}
      </Text>
      <Quieto value={ocupado}>
        <Caja
          multiline
          autoFocus
          placeholder="Motivo (comisión bancaria, redondeo, descuento…)"
          accessibilityLabel="Motivo de la diferencia"
          value={texto}
          onChangeText={setTexto}
        />
        {/* The blank keeps the sheet's height. */}
        <Text variant="caption" tone="muted">
          {corto ? `Al menos ${MOTIVO_MINIMO} caracteres` : ' '}
        </Text>
      </Quieto>
    </HojaInferior>
  );
}
