import { clipboard } from '@/shared/native-safe/clipboard';
import { showToast } from '@/shared/ui/feedback/showToast';

import { normalizarIban } from '../rules/utilIban';

/** Says "copied" only once it is: else an older IBAN would be pasted into a transfer. */
export async function copiarIban(texto: string) {
  const iban = normalizarIban(texto);
  if (!iban) return;
  const { status } = await clipboard.copy(iban);
  if (status === 'done') showToast(iban, 'success', 'IBAN copiado');
  else showToast('No se pudo copiar el IBAN', 'error', 'IBAN');
}
