import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { claveFinance, hayCambios, useEmpresaActiva } from '@/features/finanzas/base';
import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { esId } from '@/shared/query/esId';
import { showToast } from '@/shared/ui/feedback/showToast';

import { anadirDestinatarios, esEmailValido } from '../rules/destinatariosEmail';
import { getPropuestaEmailVenta, type PropuestaEmail } from '../services/email';

export interface BorradorEmail extends PropuestaEmail {
  /** What stands in the recipient field and is no chip yet. */
  campo: string;
  /** Whether the platform knew an address of the client. */
  conPropuesta: boolean;
}

const borradorDe = (propuesta: PropuestaEmail): BorradorEmail => ({
  ...propuesta,
  para: [...new Set(propuesta.para.filter(esEmailValido).map((direccion) => direccion.trim()))],
  campo: '',
  conPropuesta: propuesta.para.length > 0,
});

/** The e-mail being written: null until the platform has proposed one. */
export function useBorradorEmail(id: number) {
  const empresa = useEmpresaActiva();
  const propuesta = useQuery({
    queryKey: claveFinance('venta-email', empresa, id),
    queryFn: () => getPropuestaEmailVenta(id),
    enabled: empresa !== null && esId(id),
    staleTime: 0,
    gcTime: 0,
  });
  const [borrador, setBorrador] = useState<BorradorEmail | null>(null);
  // Never from the stored cache: the client's address may have been corrected since.
  if (!borrador && propuesta.isSuccess && propuesta.isFetchedAfterMount)
    setBorrador(borradorDe(propuesta.data));
  useSinGuardar(
    borrador !== null && propuesta.data !== undefined && hayCambios(borradorDe(propuesta.data), borrador),
  );

  const cambiar = (cambios: Partial<BorradorEmail>) =>
    setBorrador((antes) => antes && { ...antes, ...cambios });

  /** Turns the field into chips; what is no address stays in it. */
  function anadir() {
    if (!borrador?.campo.trim()) return;
    const { lista, rechazados } = anadirDestinatarios(borrador.para, borrador.campo);
    const campo = rechazados.join(', ');
    cambiar({ para: lista, campo });
    if (campo) showToast(`No es una dirección válida: ${campo}`, 'warning');
  }

  return { propuesta, borrador, cambiar, anadir };
}
