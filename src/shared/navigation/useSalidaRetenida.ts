import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** While `activa`, holds every way out of the screen and hands it to `onSalida`: calling `salir` lets it go on. */
export function useSalidaRetenida(activa: boolean, onSalida: (salir: () => void) => void) {
  const navigation = useNavigation();
  usePreventRemove(activa, ({ data }) => onSalida(() => navigation.dispatch(data.action)));

  // Behind a screen that a link has opened lies nothing: the phone's back button would end the app unasked.
  const alCerrarApp = useEffectEvent(() => onSalida(() => BackHandler.exitApp()));
  useEffect(() => {
    if (!activa) return;
    const boton = BackHandler.addEventListener('hardwareBackPress', () => {
      if (navigation.canGoBack()) return false;
      alCerrarApp();
      return true;
    });
    return () => boton.remove();
  }, [activa, navigation]);
}
