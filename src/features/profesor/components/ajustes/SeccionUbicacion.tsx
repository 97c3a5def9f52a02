/*
 * Shows the switch for sharing the location with the office. A change moves the switch first and
 * then runs setCompartir as a mutation, which starts or stops the sending of positions; a toast
 * follows when it succeeds.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { compartirActivado } from '@/features/recorrido';
import { showToast } from '@/shared/ui/feedback/showToast';
import { FilaInterruptor } from '@/shared/ui/forms/FilaInterruptor';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { setCompartir } from '../../jobs/presencia';
import { Seccion } from '@/shared/ui/basics/Seccion';

const COMPARTIDA = 'Ubicación compartida con la oficina mientras la app está en marcha.';
const RETIRADA = 'Has dejado de compartir tu ubicación.';

export function SeccionUbicacion() {
  const [compartir, mostrar] = useState(compartirActivado);
  const cambio = useMutation({
    mutationFn: setCompartir,
    // The second argument is the value given to mutate, so the text fits the change that has
    // ended: true gives COMPARTIDA, false gives RETIRADA.
    onSuccess: (_, on) => showToast(on ? COMPARTIDA : RETIRADA, 'success', 'Ubicación'),
  });
  function toggleUbicacion(on: boolean) {
    // Set before the mutation, so the switch answers at once. It stays disabled while the mutation
    // is pending, which for false includes the wait for deletePresencia.
    mostrar(on);
    cambio.mutate(on);
  }
  return (
    <Seccion titulo="Ubicación">
      <FilaInterruptor
        icon="map-pin"
        label="Compartir ubicación con la oficina"
        help="Mientras la app está en marcha, la oficina ve tu última posición en el mapa «Profesores en ruta»."
        value={compartir}
        disabled={cambio.isPending}
        onChange={toggleUbicacion}
      />
      <LineaAviso tone="muted">
        Necesaria para el seguimiento de clases y la grabación GPS de los recorridos con alumnos. Si la
        desactivas, la oficina te verá «sin señal».
      </LineaAviso>
    </Seccion>
  );
}
