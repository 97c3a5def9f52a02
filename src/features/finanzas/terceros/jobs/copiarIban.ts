import { clipboard } from '@/shared/native-safe/clipboard';
import { showToast } from '@/shared/ui/feedback/showToast';

import { normalizarIban } from '../rules/utilIban';

const copiarTexto = async (texto: string) => (await clipboard.copy(texto)).status === 'done';

/** Says "copied" only once it is: else an older IBAN would be pasted into a transfer. */
export async function copiarIban(texto: string) {
  const iban = normalizarIban(texto);
  if (!iban) return;
  if (await copiarTexto(iban)) showToast(iban, 'success', 'IBAN copiado');
  else showToast('No se pudo copiar el IBAN', 'error', 'IBAN');
}
