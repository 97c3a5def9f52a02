import { useMutation } from '@tanstack/react-query';

import { mensajeDeError, resultadoDesconocido, sociedadActiva } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { invalidarRecibidas } from '../queries';
import { type FicherosCapturados, soltar } from '../jobs/captura/capturar';
import { adjuntarArchivo } from '../services/subidas';
import { useOrigenCaptura } from './useOrigenCaptura';

const NO_SE_PUDO = 'No se pudo adjuntar';

/** One after another: a file that fails is told, and the next still goes. */
async function adjuntar(id: number, capturados: FicherosCapturados) {
  const ficheros = [capturados.principal, ...capturados.extras];
  // The pages go on while the user is elsewhere, perhaps in another company.
  const empresa = sociedadActiva() ?? undefined;
  const fallos: unknown[] = [];
  for (const fichero of ficheros) {
    await adjuntarArchivo(id, fichero, empresa).catch((error: unknown) => {
      fallos.push(error);
      showToast(mensajeDeError(error), 'error', NO_SE_PUDO);
    });
  }
  soltar(capturados);

  const llegados = ficheros.length - fallos.length;
  if (fallos.length === 0)
    showToast(llegados === 1 ? 'Adjunto añadido' : `${llegados} adjuntos añadidos`, 'success');
  else if (llegados > 0)
    showToast(`${llegados} de ${ficheros.length} adjuntos añadidos`, 'warning', NO_SE_PUDO);
  if (llegados > 0 || fallos.some(resultadoDesconocido)) void invalidarRecibidas(id);
}

/** Adds to a purchase what the camera, the gallery or the file picker gives. */
export function useAdjuntar(id: number) {
  const { capturar, ocupado } = useOrigenCaptura();
  const subida = useMutation({ mutationFn: (capturados: FicherosCapturados) => adjuntar(id, capturados) });

  async function anadirAdjunto(origen: Parameters<typeof capturar>[0]) {
    const capturados = await capturar(origen);
    if (capturados) subida.mutate(capturados);
  }

  return { anadirAdjunto, subiendo: subida.isPending, ocupado };
}
