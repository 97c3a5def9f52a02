/*
 * Publishes an offer and keeps the state of the PIN window. `publicar` runs through
 * `useUnaALaVez`, so a second press during a request is ignored; then either `publicada` or
 * `rechazada` settles the result. When a PIN is asked for, the caller has to call `publicar` again
 * with data that carries it.
 */
import { useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useCrearOferta } from '../queries';
import { codigoErrorBolsa, mensajeErrorBolsa } from '../rules/errores';
import type { DatosNuevaOferta } from '../services/ofertas';
import { useUnaALaVez } from './useUnaALaVez';

/** Sends a new offer, and asks for the manager's PIN when the platform wants it. */
export function usePublicar(onPublicada: () => void) {
  const crear = useCrearOferta();
  const estaDelante = useEstaDelante();
  const [enCurso, ejecutar] = useUnaALaVez<true>();
  const [pinPedido, setPinPedido] = useState<{ error: string | null } | null>(null);

  function publicada({ activar }: DatosNuevaOferta) {
    setPinPedido(null);
    showToast(activar ? 'Oferta publicada' : 'Oferta guardada en pausa', 'success');
    if (estaDelante()) onPublicada();
  }

  function rechazada(fallo: unknown) {
    // With the screen no longer in front the code counts as null, so even a request for the PIN
    // ends as a toast and not as a window.
    const codigo = estaDelante() ? codigoErrorBolsa(fallo) : null;
    const texto = mensajeErrorBolsa(fallo, 'No se pudo publicar la oferta');
    // A first request opens the window without an error; a wrong PIN keeps it open with the text.
    if (codigo === 'pin_requerido') return setPinPedido({ error: null });
    if (codigo === 'pin_invalido') return setPinPedido({ error: texto });
    setPinPedido(null);
    showToast(texto, 'error');
  }

  return {
    busy: enCurso !== null,
    pinPedido,
    cerrarPin: () => setPinPedido(null),
    // `rechazada` is the second argument of `then`, not a `catch`, so it hears of a failed request
    // but not of an error thrown inside `publicada`.
    publicar: (datos: DatosNuevaOferta) =>
      ejecutar(true, () => crear(datos).then(() => publicada(datos), rechazada)),
  };
}
