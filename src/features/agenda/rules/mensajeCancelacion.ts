/*
 * Builds the message that follows a cancellation, with its tone. The notice's outcome gives the
 * first sentence and a tone; the reminder's outcome, if there is one, is added behind it. A
 * reminder that was not sent turns the tone to warning, while one that was sent keeps the tone it
 * found, so a failed notice still warns.
 */
import type { RespuestaCancelacion } from '../services/clases';

interface Mensaje {
  texto: string;
  tipo: 'success' | 'warning';
}

/**
 * Drops one closing full stop, because the sentence around the reason brings its own.
 */
const sinPunto = (frase: string) => frase.replace(/\.$/, '');

function delAviso(whatsapp: RespuestaCancelacion['whatsapp'] | undefined): Mensaje {
  if (!whatsapp) return { texto: 'La clase ha sido cancelada.', tipo: 'success' };
  if (whatsapp.ok)
    return { texto: 'La clase ha sido cancelada y el alumno avisado por WhatsApp.', tipo: 'success' };
  const error = sinPunto(whatsapp.error ?? 'error desconocido');
  return { texto: `Clase cancelada, pero el aviso WhatsApp falló: ${error}.`, tipo: 'warning' };
}

/** What became of a cancellation, of its notice and of the reminder of the student's next class, at `horaSiguiente`. */
export function mensajeCancelacion(
  { whatsapp, recordatorio }: Partial<RespuestaCancelacion>,
  horaSiguiente?: string | null,
): Mensaje {
  const { texto, tipo } = delAviso(whatsapp);
  if (!recordatorio) return { texto, tipo };
  const hora = recordatorio.hora ?? horaSiguiente;
  const deLas = hora ? ` de las ${hora}` : '';
  if (recordatorio.enviado) return { texto: `${texto} Recordatorio${deLas} enviado.`, tipo };
  const { motivo } = recordatorio;
  // Without a reason this is an empty text, which also leaves out the brackets below.
  const razon = motivo === 'ya_no_es_la_siguiente' ? 'ya no es su siguiente clase' : sinPunto(motivo ?? '');
  return { texto: `${texto} No se envió el recordatorio${deLas}${razon && ` (${razon})`}.`, tipo: 'warning' };
}
