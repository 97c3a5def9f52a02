/*
 * Draws one coloured badge for each role of a third party, and nothing for an empty list.
 */
import { TINTES } from '@/features/finanzas/base';
import { Insignia } from '@/shared/ui/basics/Insignia';

import { ETIQUETA_ROL } from '../rules/tercero';
import type { Rol } from '../services/terceros';

const TINTE = { cliente: TINTES.azul, proveedor: { color: '#9a3412', fondo: '#ffedd5' } };

/**
 * The role is the key, so a list must not hold the same one twice.
 */
export const InsigniasRol = ({ roles, small }: { roles: Rol[]; small?: boolean }) =>
  roles.map((rol) => (
    <Insignia key={rol} small={small} color={TINTE[rol].color} background={TINTE[rol].fondo}>
      {ETIQUETA_ROL[rol]}
    </Insignia>
  ));
