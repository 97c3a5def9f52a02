/*
 * Draws one deadline as a tile. Its state gives the colour shared by the tile and the bar, the
 * days left give both the headline and the fill, and the date goes underneath as a note.
 */
import { Barra } from '@/shared/ui/basics/Barra';
import type { NombreIcono } from '@/shared/ui/basics/Icono';

import { formatFechaCorta } from '../../rules/formato';
import {
  cuentaAtras,
  progresoVencimiento,
  type Vencimiento,
  vencimientoVisual,
} from '../../rules/vencimientos';
import { Baldosa } from './Baldosa';

/**
 * What the component does not take out by name goes on to `Baldosa`, so a field added here reaches
 * the tile as well.
 */
interface VencimientoCuentaAtrasProps extends Omit<Vencimiento, 'tipo'> {
  icono: NombreIcono;
  onPress?: () => void;
  accion: string;
}

/** How long a deadline has left, with a bar that fills during its last year. */
export function VencimientoCuentaAtras({
  estado,
  dias,
  fecha,
  femenino,
  ...baldosa
}: VencimientoCuentaAtrasProps) {
  const { color } = vencimientoVisual(estado);
  return (
    <Baldosa {...baldosa} valor={cuentaAtras(dias, femenino)} color={color} nota={formatFechaCorta(fecha)}>
      <Barra
        thin
        label={`Plazo de ${baldosa.label}`}
        percent={Math.round(progresoVencimiento(dias) * 100)}
        color={color}
      />
    </Baldosa>
  );
}
