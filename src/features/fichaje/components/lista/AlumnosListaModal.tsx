/*
 * Puts the student list inside a sheet that a tap on the backdrop does not close. It keeps no
 * state of its own: whether it shows, whom it lists and what follows a choice all belong to the
 * caller.
 */
import { Button } from '@/shared/ui/basics/Button';
import { Hoja } from '@/shared/ui/layers/Hoja';

import type { AlumnoDelDia, JornadaCurso } from '../../types';
import { AlumnosLista } from './AlumnosLista';

interface AlumnosListaModalProps {
  /**
   * Also guards the taps: once this is false, a touch on a row still on screen no longer reaches
   * `onSelect`.
   */
  visible: boolean;
  jornadas: JornadaCurso[];
  /** The sheet stays: the screen decides what comes next. */
  onSelect: (alumno: AlumnoDelDia) => void;
  onClose: () => void;
  mostrarConsentimiento?: boolean;
}

/** Where somebody whom the camera does not recognise picks their name. */
export const AlumnosListaModal = ({
  visible,
  jornadas,
  onSelect,
  onClose,
  mostrarConsentimiento = true,
}: AlumnosListaModalProps) => (
  <Hoja
    visible={visible}
    onClose={onClose}
    title="¿Quién eres?"
    subtitle="Toca tu nombre para fichar con firma"
    scroll={false}
    backdropCloses={false}
    footer={
      <Button size="lg" variant="outline" onPress={onClose}>
        Cerrar
      </Button>
    }
  >
    <AlumnosLista
      jornadas={jornadas}
      onSelect={(alumno) => visible && onSelect(alumno)}
      mostrarConsentimiento={mostrarConsentimiento}
    />
  </Hoja>
);
