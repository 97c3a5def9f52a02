import type { useOrigenDni } from '@/features/identity-scan';

import type { FichaContacto } from '../../services/contactos';
import type { ResultadoChip } from './useChipContacto';

/** What the steps of a scan share. All of it is the contact's for whom the scan was begun. */
export interface Escaneo {
  contactoId: number;
  ficha: FichaContacto;
  origen: ReturnType<typeof useOrigenDni>;
  abrirChip: () => Promise<ResultadoChip>;
  /** Once it says no, another person may be in front: nothing is asked, and a failure is told with the contact's name. */
  estaDelante: () => boolean;
}
