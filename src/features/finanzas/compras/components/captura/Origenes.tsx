/*
 * Draws ORIGENES as rows, in that list's order, and passes the pressed one to onElegir.
 */
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';

import { ETIQUETA_ORIGEN, type Origen, ORIGENES } from '../../rules/captura/origenes';

interface OrigenesProps {
  disabled?: boolean;
  onElegir: (origen: Origen) => void;
}

/** A row for each source of a document. */
export const Origenes = ({ disabled, onElegir }: OrigenesProps) =>
  ORIGENES.map((origen) => {
    // Each origin needs its entry in ETIQUETA_ORIGEN, since the result is destructured unchecked.
    const { icono, titulo, detalle } = ETIQUETA_ORIGEN[origen];
    return (
      <FilaPaso
        key={origen}
        icon={icono}
        title={titulo}
        detail={detalle}
        label={titulo}
        hint={detalle}
        disabled={disabled}
        onPress={() => onElegir(origen)}
      />
    );
  });
