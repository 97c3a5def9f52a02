import { useMutation } from '@tanstack/react-query';

import { mensajeDeError, RE_NIF } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { identificarProveedor, type ProveedorRef } from '../services/proveedores';
import type { ProveedorParecido } from '../services/registros';

interface Eleccion {
  parecido: ProveedorParecido;
  /** The invoice's NIF, if one is known. */
  nif?: string | null;
}

/** A supplier that has no NIF yet is given the invoice's, so that its next invoice is recognised. */
async function elegirParecido({ parecido, nif: leido }: Eleccion): Promise<ProveedorRef> {
  const nif = (leido ?? '').trim().toUpperCase();
  if (parecido.nif || !RE_NIF.test(nif)) return { contacto_id: null, ...parecido };
  const { cuenta_codigo, nombre } = parecido;
  const tercero = await identificarProveedor({ cuenta: cuenta_codigo, nombre, nif });
  return { ...tercero, cuenta_codigo, nombre: tercero.nombre || nombre };
}

/** "Es este". `ocupado` is the account of the supplier that is being applied. */
export function useElegirParecido(onElegido: (proveedor: ProveedorRef, parecido: ProveedorParecido) => void) {
  const { mutate, isPending, variables } = useMutation({
    mutationFn: elegirParecido,
    onSuccess: (proveedor, { parecido }) => onElegido(proveedor, parecido),
    onError: (error) => showToast(mensajeDeError(error), 'error', 'Proveedor'),
  });
  return { usar: mutate, ocupado: isPending ? variables.parecido.cuenta_codigo : null };
}
