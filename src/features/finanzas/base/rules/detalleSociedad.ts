import { unir } from '@/shared/format/texto';

import type { Sociedad } from '../services/sociedades';

/** The line below a company's name. */
export const detalleSociedad = ({ cif, puede_escribir }: Sociedad) =>
  unir(cif, !puede_escribir && 'solo consulta');
