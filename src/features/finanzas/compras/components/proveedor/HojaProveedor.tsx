/*
 * Lets the user pick a supplier from a search, or create one. A creation can come back as a
 * supplier, which is chosen, or as a list of similar ones, which turns the sheet into a question:
 * take one of them, or confirm that it is another and create it. `parecidos` holds that second
 * stage, and the choices that wait for an answer check `sigueAbierta` before calling `onElegir`.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { HojaTercero, invalidarFinance, mensajeDeError } from '@/features/finanzas/base';
import { unir } from '@/shared/format/texto';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useElegirParecido } from '../../hooks/useElegirParecido';
import { buscarProveedores, crearProveedor, type ProveedorRef } from '../../services/proveedores';
import type { ProveedorParecido } from '../../services/registros';
import { ListaParecidos } from './ListaParecidos';

interface HojaProveedorProps {
  visible: boolean;
  inicial: string;
  nifInicial: string;
  onClose: () => void;
  onElegir: (proveedor: ProveedorRef) => void;
}

/** Finds or creates a supplier. An answer that comes after it was closed chooses nobody. */
export function HojaProveedor(props: HojaProveedorProps) {
  const { visible, onElegir } = props;
  // A function and not a value: the callbacks call it when the answer arrives, so they learn the
  // state of that moment and not the one when the request left.
  const sigueAbierta = useSigueAbierta(visible);
  const [parecidos, setParecidos] = useState<ProveedorParecido[]>([]);
  // Switches the button text, the question and what `onCrear` sends, so the three change together.
  const confirmando = parecidos.length > 0;

  const crear = useMutation({
    mutationFn: crearProveedor,
    // The result has two shapes. One with `parecidos` stops at storing the list: no refresh, no
    // toast, nobody chosen.
    onSuccess(resultado) {
      if ('parecidos' in resultado) return setParecidos(resultado.parecidos);
      // The refresh and the toast run even if the sheet has been closed, since the supplier is
      // there all the same. Only the choice depends on it being open.
      void invalidarFinance('alta');
      showToast(`Proveedor ${resultado.nombre} listo`, 'success', 'Proveedor');
      if (sigueAbierta()) onElegir(resultado);
    },
    onError: (error) => showToast(mensajeDeError(error), 'error', 'Proveedor'),
  });

  // Here the check comes before the toast too, because the text says that the invoice was
  // assigned, which is not so if nobody is chosen.
  const { usar: usarParecido, ocupado } = useElegirParecido((proveedor) => {
    if (!sigueAbierta()) return;
    showToast(`Factura asignada a ${proveedor.nombre}`, 'success', 'Proveedor');
    onElegir(proveedor);
  });

  // Receives the tax number from the sheet, so it goes along with the similar supplier that is
  // picked.
  const pregunta = (nif: string) => (
    <ListaParecidos
      pregunta={
        parecidos.length === 1
          ? 'Ya hay un proveedor parecido. ¿Es este?'
          : 'Ya hay proveedores parecidos. ¿Es alguno de estos?'
      }
      parecidos={parecidos}
      ocupado={ocupado}
      onElegir={(parecido) => usarParecido({ parecido, nif })}
    />
  );

  // `props` goes in whole, `onElegir` included, so the shared sheet can hand over a supplier found
  // by the search without passing through the code above.
  return (
    <HojaTercero
      {...props}
      quien="proveedor"
      clave="proveedores"
      buscar={buscarProveedores}
      fila={({ nombre, nif, cuenta_codigo }) => ({ nombre, detalle: unir(nif, cuenta_codigo) })}
      alta={{
        texto: 'Crear proveedor',
        ejemplo: 'Recambios del Sur, S.L.',
        ayuda:
          'Con el NIF se abre el tercero y su subcuenta 400/410 en esta sociedad. Si ya existe, se usa el que hay.',
        boton: confirmando ? 'No, es otro: crear' : undefined,
        creando: crear.isPending,
        // The first press sends the data as typed. If similar suppliers come back, the same button
        // reads "No, es otro: crear" and the next press adds `confirmar_nuevo: true`.
        onCrear: (datos) => crear.mutate(confirmando ? { ...datos, confirmar_nuevo: true } : datos),
        pregunta: confirmando ? pregunta : undefined,
      }}
    />
  );
}
