import type { IdentidadActiva } from '@/shared/session/records';

import type { Identidad } from '../services/identidades';

/** What the session keeps of the identity in use. */
export const identidadToActiva = (identidad: Identidad): IdentidadActiva => ({
  id: identidad.id,
  tipo: identidad.tipo,
  tenantId: identidad.tenant_id ?? 0,
  franquiciaId: identidad.franquicia_id,
  centroId: identidad.centro_id,
  label: identidad.label,
});
