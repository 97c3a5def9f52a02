/*
 * Shows the student's progress cards from two queries, the panel and the weekly league, both given
 * the token of the area's access. The panel alone decides between spinner, error and content,
 * while the league's card is drawn even when its data is undefined. Saving a league change goes
 * through a mutation whose state is passed to that same card.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { KovriColors } from '@/shared/ui/theme/KovriColors';

import { Rachas } from '../components/pumo/Rachas';
import { TarjetaLiga } from '../components/pumo/TarjetaLiga';
import { TarjetaMeta } from '../components/pumo/TarjetaMeta';
import { TarjetaNivel } from '../components/pumo/TarjetaNivel';
import { useContenido } from '../hooks/useContenido';
import { aulaKeys, useAulaAcceso, useGuardarLiga, useLiga, usePanelGamificacion } from '../queries';

/** The student's progress as a game: level, today's goal, streak, and the weekly league. */
export function PumoScreen() {
  const client = useQueryClient();
  // Undefined while the access is unread or not active; the error view below covers a token that
  // is still missing after loading.
  const token = useAulaAcceso().data?.token;
  const panel = usePanelGamificacion(token);
  const liga = useLiga(token);
  const guardar = useGuardarLiga();
  // Kept here: what is typed outlives a panel that could not be read again.
  const [apodoNuevo, setApodoNuevo] = useState('');
  // Loading and retry follow the panel alone, while the pull to refresh on the next line takes the
  // league as well.
  const { cargando, reintentando, reintentar } = useContenido(panel);
  const recarga = useRecarga(panel, liga);
  // A test or a card session elsewhere has earned points meanwhile.
  useRefrescarAlVolver(() =>
    client.refetchQueries({ queryKey: aulaKeys.gamificacion, type: 'active', stale: true }),
  );

  // Loading has to be ruled out first: after it, a missing token or panel counts as a failure.
  if (cargando) return <Cargando color={KovriColors.blue} />;
  if (!token || panel.isError || !panel.data)
    return (
      <ErrorCarga
        icon="zap-off"
        title="No se pudo cargar tu progreso."
        loading={reintentando}
        onRetry={reintentar}
      />
    );

  // The nickname is cleared only when the save succeeds, so a failed one leaves the typed text for
  // another try.
  return (
    <Pantalla refreshControl={<Recarga {...recarga} />}>
      <TarjetaNivel panel={panel.data} />
      <TarjetaMeta panel={panel.data} />
      <Rachas panel={panel.data} />
      <TarjetaLiga
        panel={panel.data}
        liga={liga.data}
        guardando={guardar.isPending}
        fallo={guardar.isError}
        apodoNuevo={apodoNuevo}
        onApodoNuevo={setApodoNuevo}
        guardarLiga={(cambio) => guardar.mutate(cambio, { onSuccess: () => setApodoNuevo('') })}
      />
    </Pantalla>
  );
}
