/*
 * Shows one appointment, found by its id. The exported screen checks the id first and mounts the
 * querying component just for a usable one, so a bad id starts no request. Both share one back
 * button element.
 */
import type { ReactElement } from 'react';

import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { signal, slate } from '@/shared/ui/theme/tokens';

import { BotonCalendario } from '../components/citas/BotonCalendario';
import { FichaCita } from '../components/citas/FichaCita';
import { useCita } from '../hooks/useCita';

/**
 * The back button sits in the footer once there is an appointment, and inside the message when the
 * query ends without one, so it is not drawn twice.
 */
function CitaBuscada({ id, volver }: { id: number; volver: ReactElement }) {
  const query = useCita(id);
  // Null or empty leaves out the calendar button.
  const evento = query.data?.gcal_event_id;
  return (
    <Pantalla
      background={query.data ? slate[100] : undefined}
      footer={
        query.data ? (
          <>
            {evento ? <BotonCalendario evento={evento} /> : null}
            {volver}
          </>
        ) : null
      }
    >
      <Carga query={query}>
        {(cita) =>
          cita ? (
            <FichaCita cita={cita} />
          ) : (
            <Mensaje
              icon="info"
              title="Cita no disponible"
              text="Vuelve a la lista y abre la cita desde ahí para verla en detalle."
            >
              {volver}
            </Mensaje>
          )
        }
      </Carga>
    </Pantalla>
  );
}

export function CitaDetalleScreen({ id }: { id: number }) {
  const volver = (
    <Button variant="outline" onPress={useVolver()}>
      Volver
    </Button>
  );
  // NaN, which a non-numeric text converts to, fails here, as do 0, negatives and infinity.
  if (Number.isFinite(id) && id > 0) return <CitaBuscada id={id} volver={volver} />;
  return (
    <Pantalla>
      <Mensaje icon="alert-circle" color={signal.bad} title="ID de cita inválido">
        {volver}
      </Mensaje>
    </Pantalla>
  );
}
