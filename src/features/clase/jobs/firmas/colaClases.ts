import * as v from 'valibot';

import { invalidarAgenda } from '@/features/agenda';
import { nowSignedAtClient } from '@/shared/format/firma';
import { createQueue } from '@/shared/offline/createQueue';
import { queueStore } from '@/shared/offline/queueStore';
import { showToast } from '@/shared/ui/feedback/showToast';
import { TOAST_MS } from '@/shared/ui/feedback/useToastStore';

import { registrarAsistencia } from '../../services/firmas/asistencia';
import { entregarFirma } from './entregarFirma';
import { camposFirma, descartarAjenas, textoRechazo } from './firmaPendiente';

const FirmaClasePendiente = v.object({ ...camposFirma, claseId: v.number() });
type FirmaClasePendiente = v.InferOutput<typeof FirmaClasePendiente>;

export const avisarSaldo = () =>
  showToast('Firma guardada, pero el saldo no se actualizó. Revisa la matrícula.', 'warning', 'Atención');

const cola = createQueue({
  ...queueStore('clases-firma-store', 'pendientes', FirmaClasePendiente),
  id: ({ localId }) => localId,
  same: (una, otra) => una.claseId === otra.claseId,
  send: ({ claseId, firmaBase64, signedAtClient }) =>
    registrarAsistencia(claseId, firmaBase64, signedAtClient),
  refusal: ({ alumnoNombre, signedAtClient }, error) =>
    textoRechazo(alumnoNombre || 'el alumno', signedAtClient, error),
  discardForeign: descartarAjenas,
  onSent(enviadas, { screenTold }) {
    invalidarAgenda();
    // There is one toast. An earlier signature's must not cover what a screen says of its own, which may have failed.
    if (enviadas.some(({ awaited, answer }) => !awaited && answer?.warning))
      setTimeout(avisarSaldo, screenTold ? TOAST_MS : 0);
    else if (!screenTold) showToast('Firma pendiente enviada ✓');
  },
});

export const useClasesFirmaSync = cola.useFlusher;

/** The last one that could not be saved. It may have reached the platform: the same drawing goes again under its key. */
let sinGuardar: FirmaClasePendiente | null = null;

/** A student's signature. It waits on the phone only when the platform did not answer. */
export async function entregarFirmaClase(claseId: number, alumnoNombre: string | null, firmaBase64: string) {
  const firma =
    sinGuardar?.claseId === claseId && sinGuardar.firmaBase64 === firmaBase64
      ? sinGuardar
      : {
          localId: `${claseId}-${Date.now()}`,
          claseId,
          alumnoNombre,
          firmaBase64,
          signedAtClient: nowSignedAtClient(),
        };
  const entrega = await entregarFirma(cola, firma, () => true);
  sinGuardar = entrega.tipo === 'sin-guardar' ? firma : null;
  return entrega;
}
