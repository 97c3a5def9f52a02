import { franjaEscrita } from '@/shared/format/horas';
import { contar, unir } from '@/shared/format/texto';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import type { SesionCurso } from '../../services/agenda';

interface HojaSesionProps {
  /** The sheet is open while there is one. */
  sesion: SesionCurso | null;
  onClose: () => void;
  onFirmar: (sesion: SesionCurso) => void;
}

const detalleDe = (sesion: SesionCurso) =>
  unir(
    franjaEscrita(sesion),
    sesion.cursoCentro,
    sesion.nAlumnos > 0 && contar(sesion.nAlumnos, 'alumno'),
    sesion.firmada ? 'firmada' : sesion.firmable ? 'pendiente de firma' : 'planificada',
  );

/** What the block of a course session has no room to say. */
export function HojaSesion({ sesion, onClose, onFirmar }: HojaSesionProps) {
  const mostrada = useLastPresent(sesion);
  if (!mostrada) return null;

  function firmar() {
    if (!sesion) return;
    onClose();
    onFirmar(sesion);
  }

  return (
    <Hoja
      visible={sesion !== null}
      onClose={onClose}
      title={mostrada.cursoNombre || 'Sesión'}
      subtitle={detalleDe(mostrada)}
    >
      {mostrada.firmable ? (
        <Button size="lg" icon="edit-3" accessibilityLabel="Firmar sesión" onPress={firmar}>
          Firmar sesión
        </Button>
      ) : (
        <LineaAviso tone="muted">
          {mostrada.firmada
            ? 'Ya está firmada.'
            : 'Las sesiones de curso las gestiona la oficina; podrás firmarla el día de la sesión.'}
        </LineaAviso>
      )}
    </Hoja>
  );
}
