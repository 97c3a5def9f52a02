/*
 * Joins the verification camera to the stored reference photos and turns a result into a mark for
 * the roll. The layer is open while there is a student, and the camera is mounted only then, keyed
 * by enrolment so that the next student starts with a new one.
 */
import { Capa } from '@/shared/ui/layers/Capa';

import { useFaceVerification } from '../../hooks/useFaceVerification';
import { getCachedAlternativeUri, getCachedPhotoUri } from '../../jobs/caras/fotosReferencia';
import { marcaDeVerificacion, SinReferenciaError } from '../../rules/verificacion';
import { VerificationCamera } from '../../screens/VerificationCamera';
import type { AlumnoSesion, Marca } from '../../types';

interface CapaVerificacionProps {
  /** Whose face is checked; null while nobody's is. */
  alumno: AlumnoSesion | null;
  onVerificado: (inscripcionId: number, marca: Omit<Marca, 'estado'>) => void;
  onClose: () => void;
}

/** The face check over the roll. It stands there from the start, so that the network is ready for the first photo. */
export function CapaVerificacion({ alumno, onVerificado, onClose }: CapaVerificacionProps) {
  // Called outside the condition below, because mounting this hook is what starts loading the
  // network.
  const { verifyStudent } = useFaceVerification();

  // Being async, it turns the missing reference into a rejected promise, which the camera's side
  // receives like any other failed check. The alternative photo is looked up only once a reference
  // exists.
  async function verificar(inscripcionId: number, foto: string) {
    const referencia = getCachedPhotoUri(inscripcionId);
    if (!referencia) throw new SinReferenciaError();
    return verifyStudent(foto, referencia, getCachedAlternativeUri(inscripcionId));
  }

  return (
    <Capa visible={alumno !== null} onBack={onClose} label="Verificación facial">
      {alumno ? (
        <VerificationCamera
          key={alumno.id_inscripcion}
          studentName={alumno.nombre_completo}
          verifyFace={(foto) => verificar(alumno.id_inscripcion, foto)}
          onVerified={(resultado) => {
            // The mark is handed over before closing, while the student is still the one shown.
            onVerificado(alumno.id_inscripcion, marcaDeVerificacion(resultado));
            onClose();
          }}
          onCancel={onClose}
        />
      ) : null}
    </Capa>
  );
}
