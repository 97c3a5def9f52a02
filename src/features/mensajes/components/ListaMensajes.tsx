import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect } from 'react';

import { Lista } from '@/shared/ui/screen/Lista';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import type { ClaseHilo, HiloMensajes, MensajeHilo } from '../services/mensajes';
import { Burbuja } from './Burbuja';

export type ListaMensajesRef = FlashListRef<MensajeHilo>;

/** On the next frame, once the rows are laid out. The list's own `scrollToEnd` throws when it is gone by then. */
export function irAlFinal(lista: RefObject<ListaMensajesRef | null>, animated = false) {
  requestAnimationFrame(() => lista.current?.getNativeScrollRef()?.scrollToEnd({ animated }));
}

interface ListaMensajesProps {
  hilo: HiloMensajes;
  listaRef: RefObject<ListaMensajesRef | null>;
  onAbrirClase: (claseId: number | null, clase: ClaseHilo) => void;
}

/** A thread, with its newest message in sight. */
export function ListaMensajes({ hilo: { mensajes, clases }, listaRef, onAbrirClase }: ListaMensajesProps) {
  const ultimo = mensajes.at(-1)?.id;
  // Not `onContentSizeChange`: the size also changes while older messages are being scrolled to and measured.
  useEffect(() => irAlFinal(listaRef), [ultimo, listaRef]);

  if (mensajes.length === 0) return <Vacio icon="message-circle" title="Sin mensajes todavía" />;
  return (
    <Lista
      ref={listaRef}
      data={mensajes}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <Burbuja
          mensaje={item}
          clase={item.clase_id ? clases[item.clase_id] : null}
          onAbrirClase={(clase) => onAbrirClase(item.clase_id, clase)}
        />
      )}
      maintainVisibleContentPosition={{ startRenderingFromBottom: true }}
      contentContainerStyle={{ paddingBottom: space.s }}
      // The keyboard takes room from below, where the newest message is.
      onLayout={() => irAlFinal(listaRef)}
    />
  );
}
