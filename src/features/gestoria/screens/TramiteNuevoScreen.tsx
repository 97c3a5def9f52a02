/*
 * Starts a new procedure: first an entry step, then the capture wizard. The entry waits until
 * stored drafts are read, then offers to resume a draft with progress or shows the types to choose
 * from. Choosing a type or resuming sets the same state, which swaps the entry for the wizard.
 */
import { useEffect, useState } from 'react';

import { useVolver } from '@/shared/navigation/useVolver';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';

import { CapturaWizard } from '../components/CapturaWizard';
import { CapturaSinGuardar } from '../components/nuevo/CapturaSinGuardar';
import { ElegirTipoTramite, type TipoTramite } from '../components/nuevo/ElegirTipoTramite';
import { useBorradoresLeidos } from '../hooks/useBorradoresLeidos';
import { borradorConAvance, claveBorrador } from '../rules/borrador';
import { useTramiteCapturaStore } from '../store';

/**
 * Made without an id, so new procedures share a single draft slot.
 */
const CLAVE = claveBorrador();

/**
 * The store refuses this while the draft is being saved.
 */
const descartar = () => useTramiteCapturaStore.getState().eliminarBorrador(CLAVE);

export function TramiteNuevoScreen() {
  // Its value serves here just to open the wizard, which is not told the type.
  const [tipo, setTipo] = useState<TipoTramite['id'] | null>(null);
  const cerrar = useVolver('/(app)/(tabs)/gestoria');
  return tipo ? <CapturaWizard onCerrar={cerrar} /> : <Entrada onElegir={setTipo} />;
}

/** Offers the capture that was left half done, if there is one, and else the types of procedure. */
function Entrada({ onElegir }: { onElegir: (tipo: TipoTramite['id']) => void }) {
  const { estado, reintentar } = useBorradoresLeidos();
  const borrador = useTramiteCapturaStore((state) => state.borradores[CLAVE]);
  const aMedias = borrador !== undefined && borradorConAvance(borrador);
  const enBlanco = borrador !== undefined && !aMedias;
  // A draft without progress is dropped in an effect, because the store must not change during a
  // render.
  useEffect(() => {
    if (enBlanco) descartar();
  }, [enBlanco]);

  // The store looks empty until it is restored; going on earlier would offer the types over an
  // existing draft.
  if (estado !== 'leidos')
    return <Pantalla>{estado === 'error' ? <ErrorCarga onRetry={reintentar} /> : <Cargando />}</Pantalla>;
  return (
    <>
      {aMedias ? (
        <CapturaSinGuardar
          borrador={borrador}
          onRetomar={() => onElegir('transferencia')}
          onEmpezar={descartar}
        />
      ) : (
        <ElegirTipoTramite onElegir={onElegir} />
      )}
      <SegundoToque key={String(aMedias)} />
    </>
  );
}
