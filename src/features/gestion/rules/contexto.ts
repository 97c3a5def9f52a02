import type { Identidad } from '@/features/acceso';
import { nombreAlcance } from '@/shared/edition/identities';
import { unir } from '@/shared/format/texto';

type Perfil = Pick<Identidad, 'id' | 'label' | 'alcance_nombre' | 'franquicia_nombre'>;

export const TODOS_LOS_CENTROS = 'Todos los centros';

const sociedadDe = (perfil: Perfil) => nombreAlcance(perfil) ?? perfil.label;

interface Contexto {
  perfiles: Perfil[];
  activa: Pick<Perfil, 'id' | 'label'> | null;
  cuantosCentros: number;
  centroNombre: string | null;
}

/** "Autoescuela Faro · Todos los centros". Who has one centre only is not told about "all" of them. */
export function textoContexto({ perfiles, activa, cuantosCentros, centroNombre }: Contexto) {
  const perfil = perfiles.find(({ id }) => id === activa?.id);
  return unir(
    perfil ? sociedadDe(perfil) : activa?.label,
    centroNombre ?? (cuantosCentros !== 1 && TODOS_LOS_CENTROS),
  );
}
