import { useState } from 'react';

import { hayCambios } from '@/features/finanzas/base';
import { useSinGuardar } from '@/shared/hooks/sinGuardar';

import { conProveedorDe, formularioDesde, type FormularioRecibida } from '../rules/formulario';
import type { Recibida } from '../services/registros';

function partirDe(origen: Recibida) {
  const form = formularioDesde(origen);
  return { origen, base: form, form, esperando: false };
}

/**
 * The form of a received invoice. A save sends every field, so while nothing is changed the form follows the record:
 * an old copy would overwrite what a colleague has corrected. With changes it stays as typed, but for the supplier's
 * name and NIF, which nobody types here.
 */
export function useFormularioRecibida(recibida: Recibida) {
  const [{ origen, base, form, esperando }, setEstado] = useState(() => partirDe(recibida));
  const cambiado = hayCambios(base, form);
  useSinGuardar(cambiado);
  // Undoing an edit that is being saved looks like no change, and is one.
  const intacto = !cambiado && !esperando;
  // Once it is posted or discarded, changes can no longer be saved and would pass for what the books say.
  if (recibida !== origen && (intacto || recibida.estado_revision !== 'propuesta'))
    setEstado(partirDe(recibida));

  /** Starts anew from the answer to a save or a reload, unless somebody has typed on meanwhile. Null is a failure. */
  async function rehacerCon(peticion: Promise<Recibida | null>) {
    setEstado((estado) => ({ ...estado, esperando: true }));
    const respuesta = await peticion;
    setEstado((estado) => {
      if (!respuesta) return { ...estado, esperando: false };
      const nuevo = partirDe(respuesta);
      return estado.form === form ? nuevo : { ...nuevo, form: estado.form };
    });
    return respuesta;
  }

  return {
    form: conProveedorDe(form, recibida),
    cambiado,
    cambiar: (campos: Partial<FormularioRecibida>) =>
      setEstado((estado) => ({ ...estado, form: { ...estado.form, ...campos } })),
    rehacerCon,
  };
}
