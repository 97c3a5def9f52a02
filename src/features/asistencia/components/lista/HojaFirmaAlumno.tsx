/*
 * Collects a student's signature in a full sheet that is open while there is a student. The pad is
 * taken away during sending, so nothing can be signed twice meanwhile, and if the same student is
 * still there afterwards a new, empty pad is mounted.
 */
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Text } from '@/shared/ui/basics/Text';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';
import { SignaturePad } from '@/shared/ui/signature/SignaturePad';
import { Cargando } from '@/shared/ui/states/Cargando';

import type { AlumnoSesion } from '../../types';

interface HojaFirmaAlumnoProps {
  alumno: AlumnoSesion | null;
  enviando: boolean;
  onSignature: (png: string) => void;
  onClose: () => void;
}

export function HojaFirmaAlumno({ alumno, enviando, onSignature, onClose }: HojaFirmaAlumnoProps) {
  // The name is read from here and not from alumno, which is already null when the sheet is told
  // to close.
  const firmante = useLastPresent(alumno);
  return (
    <HojaCompleta visible={alumno !== null} onClose={onClose} title="Firma del alumno">
      <Text variant="headline" numberOfLines={1}>
        {firmante?.nombre_completo}
      </Text>
      <Text tone="muted">
        Firma para certificar tu asistencia a este bloque. La firma queda custodiada de forma segura y no
        puede modificarse.
      </Text>
      {enviando ? <Cargando text="Enviando firma…" /> : null}
      {/* No stroke passes from one student to the next. */}
      {alumno && !enviando ? <SignaturePad key={alumno.id_inscripcion} onSignature={onSignature} /> : null}
    </HojaCompleta>
  );
}
