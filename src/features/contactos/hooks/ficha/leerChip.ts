/*
 * Takes a scan through its chip step: check NFC, read, report the result, then perhaps offer
 * photos. Since the user may move on during a wait, it asks estaDelante again before each question
 * or dialog.
 */
import { abrirAjustesNfc, nfcActivado } from '@/features/identity-scan';
import { avisar } from '@/shared/ui/feedback/avisar';
import { showToast } from '@/shared/ui/feedback/showToast';

import { refrescarFicha } from '../../queriesFicha';
import type { Escaneo } from './escaneo';
import { ofrecerAjustesNfc, ofrecerFotos } from './preguntas';
import { subirCaras } from './subirCaras';

const SIN_AJUSTES = 'No se han podido abrir los ajustes. Enciende el NFC desde el menú rápido.';

/** Reads the chip into the contact. "otra" asks for another source. */
export async function leerChip(escaneo: Escaneo): Promise<'fin' | 'otra'> {
  const { contactoId, ficha, abrirChip, estaDelante } = escaneo;
  // Only a definite false counts as off; an unknown state goes on to the reading.
  const apagado = (await nfcActivado()) === false;
  if (!estaDelante()) return 'fin';
  if (apagado) {
    // The settings open only after a yes, and the warning appears only if opening them fails.
    if ((await ofrecerAjustesNfc()) && !(await abrirAjustesNfc())) showToast(SIN_AJUSTES, 'warning', 'NFC');
    return 'otra';
  }

  const resultado = await abrirChip();
  if (resultado.tipo === 'cancelado') return 'otra';
  if (resultado.tipo === 'aviso') {
    const texto = resultado.mensaje;
    if (estaDelante())
      await avisar({ titulo: 'Chip del DNI', texto, boton: 'Entendido', icon: 'alert-circle' });
    else showToast(texto, 'error', ficha.nombre_completo);
    return 'fin';
  }

  // Comes before the next check, so the contact is refreshed even if the user has left it.
  refrescarFicha(contactoId);
  if (!estaDelante()) return 'fin';
  const guardados = resultado.conFoto ? 'Datos y foto guardados' : 'Datos guardados';
  const como = resultado.dniAdoptado ? '; el DNI queda en la ficha.' : ' como verificados.';
  showToast(guardados + como, 'success', 'Chip leído');
  // Photos are offered only when resultado.tieneCaras is false; the number read goes along with
  // them.
  if (!resultado.tieneCaras && (await ofrecerFotos()))
    await subirCaras(escaneo, 'DNI', 'camara', resultado.numero);
  return 'fin';
}
