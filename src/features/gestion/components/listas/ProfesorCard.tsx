/*
 * Shows a driving school teacher as a row with an initial in a disc, the full name, the phone and
 * the email. A tap reports the teacher's person id and name to the parent.
 */
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';

import { nombreCompletoProfesor } from '../../rules/nombreCompletoProfesor';
import type { ProfesorAutoescuela } from '../../services/escuela';
import { LineaIcono } from '../LineaIcono';
import { FilaConDisco } from './FilaConDisco';

interface ProfesorCardProps {
  profesor: ProfesorAutoescuela;
  /**
   * Called only with a truthy id, together with the name exactly as the card shows it.
   */
  onOpen: (personaId: number, nombre: string) => void;
}

export function ProfesorCard({ profesor, onOpen }: ProfesorCardProps) {
  // `persona_id` may be missing; the card is then still shown, but disabled.
  const { persona_id: personaId, nombre, apellidos, movil, email } = profesor;
  const completo = nombreCompletoProfesor(nombre, apellidos);
  // `||` is needed for the initial because `charAt(0)` of a blank name gives an empty string,
  // which `??` would let through. So "  Ana" gives "A", while a blank or missing name gives "?".
  return (
    <FilaConDisco
      background={KovriColors.blue}
      sign={
        <Text variant="headline" tone="white" allowFontScaling={false}>
          {nombre?.trim().charAt(0) || '?'}
        </Text>
      }
      disabled={!personaId}
      onPress={() => personaId && onOpen(personaId, completo)}
    >
      <Text strong>{completo}</Text>
      <LineaIcono icon="phone" text={movil} />
      <LineaIcono icon="mail" text={email} />
    </FilaConDisco>
  );
}
