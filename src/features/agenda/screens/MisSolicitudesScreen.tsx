/*
 * Shows the requests once their query has loaded and lets each card start a withdrawal. That runs
 * in a fixed order: question, id marked as under way, mutation, toast, id unmarked. The query
 * feeds both the loading state and the list's refresh.
 */
import { useState } from 'react';

import { statusDe } from '@/shared/api/statusDe';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import { TarjetaSolicitud } from '../components/solicitudes/TarjetaSolicitud';
import {
  invalidarSolicitudes,
  useMisSolicitudes,
  useRetirarSolicitud,
} from '../hooks/solicitudes/useSolicitudes';
import { diasDeSolicitud } from '../rules/solicitud';
import type { Solicitud } from '../services/solicitudes';

/** What the instructor has asked the office for. A request can be withdrawn until the office resolves it. */
export function MisSolicitudesScreen() {
  const solicitudes = useMisSolicitudes();
  const recarga = useRecarga(solicitudes);
  const retirada = useRetirarSolicitud();
  // A list of ids, as several withdrawals can overlap and each card looks up its own.
  const [retirando, setRetirando] = useState<number[]>([]);

  async function retirar(solicitud: Solicitud) {
    const seguro = await confirmar({
      title: 'Retirar solicitud',
      text: `Se retirará tu solicitud de ${solicitud.etiqueta.toLowerCase()} (${diasDeSolicitud(solicitud)}).`,
      yes: 'Retirar',
      danger: true,
    });
    // Leaving here means that nothing has been marked or sent yet.
    if (!seguro) return;
    // The updater form is needed because other withdrawals may start or end during the awaits:
    // with 4 under way, adding 7 gives [4, 7], and when 4 ends [7] is left. An array captured
    // earlier could lose 7.
    setRetirando((ids) => [...ids, solicitud.id]);
    // Both outcomes are handled inside `then`, so a failed mutation doesn't reject the await and
    // the id is still unmarked below.
    await retirada.mutateAsync(solicitud.id).then(
      () => showToast('Solicitud retirada'),
      (error) => {
        // A 409 tells that the request was resolved in the meantime, so the list on screen is out
        // of date.
        showToast(statusDe(error) === 409 ? 'La solicitud ya fue resuelta' : 'No se pudo retirar');
        invalidarSolicitudes();
      },
    );
    setRetirando((ids) => ids.filter((id) => id !== solicitud.id));
  }

  return (
    <Pantalla scroll={false}>
      <Carga query={solicitudes} error={{ title: 'No se pudieron cargar tus solicitudes' }}>
        {(lista) => (
          <Lista
            {...recarga}
            data={lista}
            gap={space.m}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <TarjetaSolicitud
                solicitud={item}
                retirando={retirando.includes(item.id)}
                onRetirar={() => void retirar(item)}
              />
            )}
            empty={
              <Vacio
                title="No tienes solicitudes todavía."
                text="Créalas desde el botón «Solicitar» de tu agenda."
              />
            }
          />
        )}
      </Carga>
    </Pantalla>
  );
}
