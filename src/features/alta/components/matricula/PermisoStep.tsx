/*
 * Lists the permits on offer and reports the tapped one at once, with no button to confirm. The
 * notice about missing tariffs needs options that have arrived with an empty list and no error, so
 * it does not show while they are undefined.
 */
import { unir } from '@/shared/format/texto';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import type { OpcionesAlta } from '../../services/matriculas';
import { Fallo } from '@/shared/ui/states/Fallo';
import { Paso } from '@/shared/ui/screen/Paso';

interface PermisoStepProps {
  opciones: OpcionesAlta | undefined;
  cargando: boolean;
  error: string | null;
  onReintentar: () => unknown;
  /**
   * The name handed on is the code and the name joined by unir, not the bare name.
   */
  onElegir: (permiso: { id: number; nombre: string }) => void;
  onAtras: () => void;
}

export const PermisoStep = ({
  opciones,
  cargando,
  error,
  onReintentar,
  onElegir,
  onAtras,
}: PermisoStepProps) => (
  <Paso title="¿Qué permiso?" exit={{ onPress: onAtras }}>
    {cargando ? <Cargando /> : <Fallo text={error} onRetry={onReintentar} />}
    {!error && opciones?.permisos.length === 0 ? (
      <LineaAviso tone="muted">
        Este centro no tiene tarifa para ningún permiso. Revísalo en la web.
      </LineaAviso>
    ) : null}
    {opciones?.permisos.map(({ id, codigo, nombre }) => (
      <FilaPaso
        key={id}
        title={codigo}
        detail={nombre}
        onPress={() => onElegir({ id, nombre: unir(codigo, nombre) })}
      />
    ))}
  </Paso>
);
