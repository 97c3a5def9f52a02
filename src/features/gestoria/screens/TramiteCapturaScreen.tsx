import { type ComponentProps, useState } from 'react';

import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { signal } from '@/shared/ui/theme/tokens';

import { CapturaWizard } from '../components/CapturaWizard';
import { SinPasosPendientes } from '../components/SinPasosPendientes';
import { useBorradoresLeidos } from '../hooks/useBorradoresLeidos';
import { useTramiteDetalle } from '../hooks/useTramiteDetalle';
import { claveBorrador } from '../rules/borrador';
import { esPasoCaptura } from '../rules/pasos';
import { useTramiteCapturaStore } from '../store';

type CapturaProps = Required<ComponentProps<typeof CapturaWizard>>;

/** A save that broke off has pages left to send, even when the platform misses no step any more. */
function guardadoAMedias(tramiteId: number) {
  const estado = useTramiteCapturaStore.getState().getBorrador(claveBorrador(tramiteId))?.guardado.estado;
  return estado === 'error' || estado === 'guardando';
}

function Captura(props: CapturaProps) {
  // Decided once: the save deletes the draft, and its saved page has to stay.
  const [hayQueCapturar] = useState(
    () => props.pasosPendientes.some(esPasoCaptura) || guardadoAMedias(props.tramiteId),
  );
  return hayQueCapturar ? <CapturaWizard {...props} /> : <SinPasosPendientes {...props} />;
}

interface TramiteCapturaScreenProps {
  /** Null when the link names none. */
  tramiteId: number | null;
  /** The link's own list of pending steps, with commas: it serves when the procedure cannot be loaded. */
  pasos: string;
}

/** Opened by a link: completes from the phone what a procedure still lacks. */
export function TramiteCapturaScreen({ tramiteId, pasos }: TramiteCapturaScreenProps) {
  const salir = useVolver('/(app)/(tabs)/gestoria');
  const { data: detalle, isPending, refetch } = useTramiteDetalle(tramiteId);
  const borradores = useBorradoresLeidos();
  const delEnlace = pasos
    .split(',')
    .map((paso) => paso.trim())
    .filter(Boolean);

  const fallo = (mensaje: string, onRetry: () => unknown) => (
    <Pantalla
      footer={
        <Button variant="ghost" onPress={salir}>
          Volver
        </Button>
      }
    >
      <ErrorCarga icon="alert-circle" color={signal.bad} title={mensaje} onRetry={onRetry} />
    </Pantalla>
  );

  // The same link is no better a second time.
  if (tramiteId === null) return fallo('Trámite no válido', () => {});
  if (isPending || borradores.estado === 'leyendo')
    return (
      <Pantalla>
        <Cargando text={`Cargando trámite #${tramiteId}…`} />
      </Pantalla>
    );
  if (!detalle && delEnlace.length === 0)
    return fallo('No se pudo cargar el trámite. Comprueba la conexión.', refetch);
  if (borradores.estado === 'error') return fallo('No se pudo cargar', borradores.reintentar);
  return (
    <Captura
      tramiteId={tramiteId}
      pasosPendientes={detalle?.pasos_pendientes ?? delEnlace}
      contratoEnPapel={detalle?.tramite.contrato_en_papel ?? false}
      pendientesOficina={detalle?.pendientes_oficina ?? []}
      onCerrar={salir}
    />
  );
}
