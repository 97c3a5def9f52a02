import { fechaLarga, padded } from '@/shared/format/calendario';
import { capitalizeFirst } from '@/shared/format/texto';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Hoja } from '@/shared/ui/layers/Hoja';

import type { HojaAgendar, HuecoElegido } from '../../hooks/reserva/useHojasAgendar';

interface HojaHuecoProps {
  /** The sheet is open while there is one. */
  hueco: HuecoElegido | null;
  onClose: () => void;
  onElegir: (hoja: HojaAgendar, hueco: HuecoElegido) => void;
}

/** A free place of the grid was tapped: a class goes there, or the instructor asks for the time. */
export function HojaHueco({ hueco, onClose, onElegir }: HojaHuecoProps) {
  const mostrado = useLastPresent(hueco);
  if (!mostrado) return null;

  function elegir(hoja: HojaAgendar) {
    if (!hueco) return;
    onClose();
    onElegir(hoja, hueco);
  }

  return (
    <Hoja
      visible={hueco !== null}
      onClose={onClose}
      title={capitalizeFirst(fechaLarga(mostrado.fecha))}
      subtitle={`${mostrado.hora}:${padded(mostrado.minuto)} · hueco libre`}
    >
      <Button
        size="lg"
        icon="plus"
        accessibilityLabel="Agendar clase a esta hora"
        onPress={() => elegir('clase')}
      >
        Agendar clase
      </Button>
      <Button
        size="lg"
        variant="outline"
        icon="calendar"
        accessibilityLabel="Solicitar ausencia o incidencia a esta hora"
        onPress={() => elegir('solicitar')}
      >
        Solicitar
      </Button>
    </Hoja>
  );
}
