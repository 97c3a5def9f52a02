import { FilaAccion } from '@/features/cuenta';
import type { AccountRowsProps } from '@/shared/session/accountRows';

/** What a student can do from the account sheet. */
export default function AccionesEnCuenta({ onOpen }: AccountRowsProps) {
  return (
    <FilaAccion
      icon="settings"
      texto="Completar mis datos"
      onPress={() => onOpen('/(app)/(alumno)/completar-datos')}
    />
  );
}
