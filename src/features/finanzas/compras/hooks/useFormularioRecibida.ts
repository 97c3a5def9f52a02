import { useState } from 'react';

import { hayCambios } from '@/features/finanzas/base';

import { formularioDesde, type FormularioRecibida } from '../rules/formulario';
import type { Recibida } from '../services/registros';

function partirDe(origen: Recibida) {
  const form = formularioDesde(origen);
  return { origen, base: form, form };
}

/**
 * The form of a received invoice. A save sends every field, so while nothing is changed the form follows the record:
 * an old copy would overwrite what a colleague has corrected. With changes it stays as typed.
 */
export function useFormularioRecibida(recibida: Recibida) {
  const [{ origen, base, form }, setEstado] = useState(() => partirDe(recibida));
  const cambiado = hayCambios(base, form);
  // Once it is posted or discarded, changes can no longer be saved and would pass for what the books say.
  if (recibida !== origen && (!cambiado || recibida.estado_revision !== 'propuesta'))
    setEstado(partirDe(recibida));

  return {
    form,
    cambiado,
    cambiar: (campos: Partial<FormularioRecibida>) =>
      setEstado((estado) => ({ ...estado, form: { ...estado.form, ...campos } })),
    /** Starts anew from the answer to a save or a reload, unless somebody has typed on since this render. */
    rehacer: (respuesta: Recibida) =>
      setEstado((estado) => (estado.form === form ? partirDe(respuesta) : estado)),
  };
}
