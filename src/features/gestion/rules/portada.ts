import type { Cita } from '@/features/gestoria';
import type { User } from '@/shared/session/records';

const CITAS_EN_PORTADA = 4;

/** "Hola, Marta". An account without a name is greeted by its address; one with an empty name is not. */
export function saludo(user: Partial<Pick<User, 'name' | 'email'>> | null) {
  const [nombre] = (user?.name ?? user?.email?.split('@')[0] ?? '').trim().split(/\s+/);
  return nombre ? `Hola, ${nombre}` : 'Hola';
}

/** The earliest of the day; one without a time comes first. */
export const primerasCitas = <Una extends Pick<Cita, 'hora_inicio'>>(citas: Una[]) =>
  [...citas]
    .sort((a, b) => (a.hora_inicio ?? '').localeCompare(b.hora_inicio ?? ''))
    .slice(0, CITAS_EN_PORTADA);
