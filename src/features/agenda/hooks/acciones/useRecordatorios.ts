/*
 * Sends class reminders and remembers which ones went out from this screen. `enviar` sends at once
 * with the given deadline, while `preguntarYEnviar` asks first and then calls it with 'sin'. A
 * success adds the class to `recordadas`, which changes the wording to that of a repeat.
 */
import { useState } from 'react';

import { errorField } from '@/shared/api/ApiError';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useEnviarRecordatorio } from '../../queries';
import { esExamenClase, nombreAlumno } from '../../rules/clase';
import type { Clase } from '../../services/agenda';
import type { PlazoRecordatorio } from '../../services/clases';

/** The WhatsApp reminders that a screen sends. */
export function useRecordatorios() {
  const recordatorio = useEnviarRecordatorio();
  const [recordadas, setRecordadas] = useState<ReadonlySet<number>>(new Set());
  // Either source is enough: the flag on the loaded class, or a sending from here that the class
  // does not show yet.
  const yaEnviado = (clase: Clase) => clase.recordatorio_whatsapp_enviado || recordadas.has(clase.id);
  const titulo = (clase: Clase) => (yaEnviado(clase) ? 'Reenviar recordatorio' : 'Recordatorio por WhatsApp');

  function enviar(clase: Clase, plazo: PlazoRecordatorio) {
    recordatorio.mutateAsync({ claseId: clase.id, plazo }).then(
      () => {
        // A new Set is needed, as React skips a state that is the same object. Building on `ids`
        // keeps both classes when two sendings finish close together.
        setRecordadas((ids) => new Set(ids).add(clase.id));
        const texto =
          plazo === 'sin' ? 'Recordatorio enviado por WhatsApp.' : 'Recordatorio enviado con plazo.';
        showToast(texto, 'success', 'Enviado');
      },
      (error) => showToast(errorField(error, 'error') ?? 'No se pudo enviar el WhatsApp', 'error', 'Error'),
    );
  }

  /** Asks first, and sends it without a deadline. */
  async function preguntarYEnviar(clase: Clase) {
    const que = esExamenClase(clase.tipo_clase) ? 'examen' : 'clase';
    const seguro = await confirmar({
      title: titulo(clase),
      text: `Se enviará a ${nombreAlumno(clase) ?? 'el alumno'} el recordatorio de su ${que} por WhatsApp.`,
      yes: yaEnviado(clase) ? 'Reenviar' : 'Enviar',
    });
    if (seguro) enviar(clase, 'sin');
  }

  return {
    /** Those sent from here: a row shows it before the agenda has been read again. */
    recordadas,
    titulo,
    enviar,
    preguntarYEnviar,
  };
}
