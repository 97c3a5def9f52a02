import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useState } from 'react';
import { BackHandler } from 'react-native';

import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { useAuthStore } from '@/shared/session/useAuthStore';

const usuario = () => useAuthStore.getState().user?.id;

interface Retencion {
  enPantalla: () => boolean;
  alSalir: (salir: () => void) => void;
}

const retenciones = new Set<Retencion>();

/** For a step back or ahead within a screen: asks what the way out of that screen would ask, if anything. */
export function preguntarComoAlSalir(seguir: () => void) {
  const retencion = [...retenciones].find(({ enPantalla }) => enPantalla());
  if (!retencion) return seguir();
  retencion.alSalir(() => {
    // Once it is handed in, or under another screen, the answer comes too late.
    if (retenciones.has(retencion) && retencion.enPantalla()) seguir();
  });
}

/**
 * While `activa`, holds every way out of the screen and hands it to `onSalida`: calling `salir` lets it go on. The way
 * to the login screen is open once the session has ended: nobody stays in a form that they can no longer save.
 */
export function useSalidaRetenida(activa: boolean, onSalida: (salir: () => void) => void) {
  const navigation = useNavigation();
  const [duenio] = useState(usuario);
  useSinGuardar(activa);
  usePreventRemove(activa, ({ data }) => {
    // Later, and not as this screen's own: neither would reach another group of routes.
    const salir = () => void setTimeout(() => navigation.dispatch({ source: undefined, ...data.action }));
    if (duenio !== undefined && duenio !== usuario()) salir();
    else onSalida(salir);
  });

  const enPantalla = useEffectEvent(() => navigation.isFocused());
  const alSalir = useEffectEvent(onSalida);
  useEffect(() => {
    if (!activa) return;
    const retencion: Retencion = { enPantalla: () => enPantalla(), alSalir: (salir) => alSalir(salir) };
    retenciones.add(retencion);
    return () => void retenciones.delete(retencion);
  }, [activa]);

  // Behind a screen that a link has opened lies nothing: the phone's back button would end the app unasked.
  useEffect(() => {
    if (!activa) return;
    const boton = BackHandler.addEventListener('hardwareBackPress', () => {
      if (navigation.canGoBack()) return false;
      alSalir(() => BackHandler.exitApp());
      return true;
    });
    return () => boton.remove();
  }, [activa, navigation]);
}
