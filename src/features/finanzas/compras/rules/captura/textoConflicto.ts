/*
 * Turns a conflict reported by the platform into the title and text that the user reads, chosen by
 * its `error` code. Company names that are missing give way to a neutral wording, and a code
 * without a case of its own shows the platform's `detalle`.
 */
import { antePunto } from '@/shared/format/texto';

import type { Conflicto } from './resultadoSubida';

/** `nombre` is that of the company to which the invoice was sent. */
export function textoConflicto({ error, empresa, empresa_sugerida, detalle }: Conflicto, nombre?: string) {
  const sugerida = empresa_sugerida?.nombre ?? 'otra sociedad';
  switch (error) {
    case 'ya_registrada':
      return {
        titulo: 'Ya está registrada',
        texto: `Esta factura (mismo número y mismo proveedor) ya está en ${antePunto(nombre ?? 'esta sociedad')}. No se ha duplicado.`,
      };
    case 'ya_registrada_en_destino':
      return {
        titulo: 'Ya está registrada en otra sociedad',
        texto: `Esta factura ya está en la sociedad ${antePunto(empresa ?? 'de destino')}. No se ha duplicado.`,
      };
    case 'empresa_equivocada':
      return {
        titulo: `Parece de ${sugerida}`,
        texto: `El CIF del destinatario de la factura es el de ${sugerida}, no el de ${antePunto(nombre ?? 'esta')}. ¿Dónde la registramos?`,
      };
    default:
      // The schema refuses an empty `error`, so a null `detalle` still leaves something to show.
      return { titulo: 'No se pudo registrar', texto: detalle ?? error };
  }
}
