/*
 * Finds out whether the number already has faces, has a replacement confirmed, and sends the
 * pictures from the chosen source. An answer from the platform refreshes the contact and becomes a
 * toast; a missing one ends quietly, and a refusal is thrown for the caller to tell.
 */
import { enviarCaras, getDniEstado, type OrigenCaras, uploadDni } from '@/features/identity-scan';
import { showToast } from '@/shared/ui/feedback/showToast';

import { refrescarFicha } from '../../queriesFicha';
import type { Escaneo } from './escaneo';
import { confirmarReemplazo, PALABRA, type TipoEscaneo } from './preguntas';

const GUARDADO = 'Documento escaneado';

/** Stores both faces of the document with this number, taken from a source. Rejects when the platform did not. */
export async function subirCaras(escaneo: Escaneo, tipo: TipoEscaneo, fuente: OrigenCaras, numero: string) {
  const { contactoId, ficha, origen, estaDelante } = escaneo;
  const etiqueta = PALABRA[tipo];
  // Without an answer the upload itself will say that there are faces already.
  const { existe } = await getDniEstado(numero, tipo).catch(() => ({ existe: false }));
  if (!estaDelante() || (existe && !(await confirmarReemplazo(etiqueta)))) return;

  const enviar = async () =>
    enviarCaras(await origen.desde(fuente, etiqueta), {
      subir: (archivos, reemplazar) => uploadDni(numero, archivos, { documentoTipo: tipo, reemplazar }),
      etiqueta,
      origen,
      reemplazar: existe,
      // Needed here too: `existe` is also false when the state could not be fetched, and then
      // nobody has been asked yet.
      confirmarReemplazo: () => confirmarReemplazo(etiqueta),
      estaDelante,
    });
  // The copies are deleted whether the sending succeeds, is given up or fails.
  const respuesta = await origen.mientrasSeEnvian(enviar).finally(origen.borrarCopias);
  if (!respuesta) return;
  if (!respuesta.ok) throw new Error('The platform did not store the faces');

  refrescarFicha(contactoId);
  // Half a success is told even after the screen was left, under the contact's name so that it can
  // be placed.
  if (respuesta.anverso_id === null || respuesta.reverso_id === null) {
    const titulo = estaDelante() ? GUARDADO : ficha.nombre_completo;
    showToast('Solo se ha guardado una cara; la otra queda pendiente.', 'warning', titulo);
  } else if (estaDelante()) {
    showToast(
      respuesta.reemplazado ? 'Ambas caras reemplazadas.' : 'Anverso y reverso guardados.',
      'success',
      GUARDADO,
    );
  }
}
