import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { ConfirmarSheet, MarcoDocumento, rutaContactoFinance, rutaRevision } from '@/features/finanzas/base';
import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { useIr } from '@/shared/navigation/useIr';
import { showToast } from '@/shared/ui/feedback/showToast';

import { DetalleCompra } from '../components/compra/DetalleCompra';
import { useReabrir } from '../hooks/useReabrir';
import { useRecibida } from '../hooks/useRecibida';

/** A posted purchase. An invoice that is none, or no longer, belongs in the review. */
export function CompraScreen({ id }: { id: number }) {
  const router = useRouter();
  const ir = useIr();
  const consulta = useRecibida(id);
  const compra = consulta.data?.estado_revision === 'validada' ? consulta.data : null;
  const [preguntando, setPreguntando] = useState(false);
  const reapertura = useReabrir(id, () => setPreguntando(false));

  // The only way to the review: reopening comes here too, through its answer in the cache. A record that is being read
  // again may have been posted since.
  const delante = useIsFocused();
  const aRevision = delante && consulta.data !== undefined && !compra && !consulta.isFetching;
  const irARevision = useEffectEvent(() => {
    if (!reapertura.isIdle) showToast('Corrígela y pulsa Contabilizar', 'success', 'Factura en revisión');
    replaceSeguro(router, rutaRevision(id));
  });
  useEffect(() => {
    if (aRevision) irARevision();
  }, [aRevision]);

  return (
    <>
      {compra ? (
        <DetalleCompra
          compra={compra}
          consulta={consulta}
          reabriendo={reapertura.isPending}
          onEditar={() => setPreguntando(true)}
          onContacto={(tercero) => ir(rutaContactoFinance(tercero))}
        />
      ) : (
        <MarcoDocumento title="Compra" consulta={consulta} />
      )}
      <ConfirmarSheet
        visible={preguntando && compra !== null}
        icono="edit-2"
        titulo="Editar la factura"
        texto="Vuelve a la revisión para que la corrijas. Al terminar, pulsa Contabilizar."
        confirmar="Editar"
        ocupado={reapertura.isPending}
        onConfirmar={() => reapertura.mutate()}
        onCancelar={() => setPreguntando(false)}
      />
    </>
  );
}
