/*
 * Wraps a full-screen camera in a promise: a request opens the layer, and the layer's photo,
 * cancel or unavailable event settles it. The open request is held twice, in state to draw the
 * layer and in a ref to tell at once which request still counts.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { cameraPresent, type Photo } from '@/shared/native-safe/camera';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { bloquearGestoSalir } from '@/shared/navigation/gestoSalir';
import { Capa } from '@/shared/ui/layers/Capa';
import { useDeslizar } from '@/shared/ui/layers/useDeslizar';

import { CamaraTarjeta } from '../components/CamaraTarjeta';
import type { CaraDocumento } from '../types';

type Respuesta = Photo | null | 'no_disponible';

interface Peticion {
  /**
   * Serves as the camera's key, so the back of a card starts with a fresh camera instead of the
   * state left by the front.
   */
  id: number;
  cara: CaraDocumento;
  etiqueta: string;
  responder: (respuesta: Respuesta) => void;
}

export const camaraTarjetaDisponible = (): boolean => {
  // A native call that throws counts as having no camera.
  try {
    return cameraPresent();
  } catch {
    return false;
  }
};

/** Fades its content in. */
function Aparicion({ children }: { children: ReactNode }) {
  const { progress, onLayout } = useDeslizar(true);
  return (
    <Animated.View onLayout={onLayout} style={[StyleSheet.absoluteFill, { opacity: progress }]}>
      {children}
    </Animated.View>
  );
}

/** Photographs one face of a card at a time in a full-screen camera: place `elemento` in the screen. */
export function useCamaraTarjeta() {
  const [peticion, setPeticion] = useState<Peticion | null>(null);
  const pendiente = useRef<Peticion | null>(null);
  const ultimoId = useRef(0);

  // Settles a request once. The ref is cleared first, so a second event from the same layer, or
  // one from a replaced request, no longer matches. A photo that arrives that way has no owner
  // left and is deleted here.
  function terminar(una: Peticion | null, respuesta: Respuesta) {
    if (una && una === pendiente.current) {
      pendiente.current = null;
      setPeticion(null);
      una.responder(respuesta);
    } else if (respuesta && respuesta !== 'no_disponible') deleteTemporary(respuesta.uri);
  }

  /** Null when the person leaves the camera, or when another request takes its place. */
  function capturar(cara: CaraDocumento, etiqueta: string): Promise<Respuesta> {
    if (!camaraTarjetaDisponible()) return Promise.resolve('no_disponible');
    // Without this the replaced request's promise would stay pending and its hold on the exit
    // gesture would not be released.
    terminar(pendiente.current, null);
    return new Promise((resolve) => {
      const soltar = bloquearGestoSalir();
      const nueva: Peticion = {
        id: ++ultimoId.current,
        cara,
        etiqueta,
        responder: (respuesta) => {
          soltar();
          resolve(respuesta);
        },
      };
      pendiente.current = nueva;
      setPeticion(nueva);
    });
  }

  useEffect(
    () => () => {
      // On unmount the caller still gets an answer and the gesture is released; there is no layer
      // left to take down.
      pendiente.current?.responder(null);
      pendiente.current = null;
    },
    [],
  );

  const elemento = peticion && (
    <Capa visible onBack={() => terminar(peticion, null)} label={`Foto del ${peticion.cara}`}>
      <Aparicion>
        <CamaraTarjeta
          key={peticion.id}
          cara={peticion.cara}
          etiqueta={peticion.etiqueta}
          onFoto={(foto) => terminar(peticion, foto)}
          onCancelar={() => terminar(peticion, null)}
          onNoDisponible={() => terminar(peticion, 'no_disponible')}
        />
      </Aparicion>
    </Capa>
  );
  return { capturar, elemento };
}
