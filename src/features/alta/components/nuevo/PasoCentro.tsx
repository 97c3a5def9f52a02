/*
 * Shows the centres as chips and goes on once one is chosen. The choice is held by the
 * CentroAlumno object: a tap only selects, and SIGUIENTE confirms before it moves on.
 */
import { nombreCentro } from '@/features/contactos';
import { Button } from '@/shared/ui/basics/Button';
import { Chip } from '@/shared/ui/forms/Chip';
import { Paso } from '@/shared/ui/screen/Paso';

import type { CentroAlumno } from '../../hooks/nuevo/useCentroAlumno';

interface PasoCentroProps {
  eleccion: CentroAlumno;
  onSiguiente: () => void;
  onCancel: () => void;
}

export function PasoCentro({ eleccion, onSiguiente, onCancel }: PasoCentroProps) {
  // The selected chip is found by comparing objects, so centro has to be an element of centros and
  // not a copy. The mark for the last one is left out when there is a single centre.
  const { centros, centro, ultimo, elegir, confirmar } = eleccion;
  function seguir() {
    confirmar();
    onSiguiente();
  }
  return (
    <Paso
      title="1. Centro"
      text="Selecciona el centro/franquicia del alumno."
      action={
        <Button size="lg" disabled={!centro} onPress={seguir}>
          SIGUIENTE
        </Button>
      }
      exit={{ text: 'Cancelar', onPress: onCancel }}
    >
      {centros.map((uno) => (
        <Chip key={uno.id_centro} quiet selected={uno === centro} onPress={() => elegir(uno.id_centro)}>
          {nombreCentro(uno) + (centros.length > 1 && uno.id_centro === ultimo ? ' · la última' : '')}
        </Chip>
      ))}
    </Paso>
  );
}
