import type { Borrador } from '../../rules/nuevaOferta';
import type { EstadoBolsa } from '../../services/estado';

/** What each group of the form's fields is given. */
export interface CamposProps {
  estado: EstadoBolsa;
  borrador: Borrador;
  onChange: (cambios: Partial<Borrador>) => void;
}
