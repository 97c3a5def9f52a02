/*
 * Adapts plain props to the `opcion` object that the shared `FilaOpcion` takes: a null detail
 * becomes undefined, and `rojo` selects the tone "peligro".
 */
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { FilaOpcion } from '@/shared/ui/feedback/FilaOpcion';

interface OpcionProps {
  icono: NombreIcono;
  texto: string;
  detalle?: string | null;
  rojo?: boolean;
  onPress: () => void;
}

/** A row of a sheet of actions. */
export const Opcion = ({ icono, texto, detalle, rojo = false, onPress }: OpcionProps) => (
  <FilaOpcion
    subAsHint
    opcion={{ icon: icono, label: texto, sub: detalle ?? undefined, tono: rojo ? 'peligro' : undefined }}
    onPress={onPress}
  />
);
