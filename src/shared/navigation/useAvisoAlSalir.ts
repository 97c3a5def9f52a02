import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';

import { confirmar } from '@/shared/ui/feedback/dialogos';

interface Aviso {
  title: string;
  text: string;
}

const quiereSalir = (aviso: Aviso) => confirmar({ ...aviso, yes: 'Salir', no: 'Seguir aquí', danger: true });

/** Asks before a way back takes what has not been handed in. */
export function useAvisoAlSalir(hayDatos: boolean, { title, text }: Aviso) {
  const navigation = useNavigation();
  usePreventRemove(hayDatos, ({ data }) => {
    void quiereSalir({ title, text }).then((salir) => salir && navigation.dispatch(data.action));
  });

  // Behind a screen that a link has opened lies nothing: the phone's back button would end the app unasked.
  useEffect(() => {
    if (!hayDatos) return;
    const boton = BackHandler.addEventListener('hardwareBackPress', () => {
      if (navigation.canGoBack()) return false;
      void quiereSalir({ title, text }).then((salir) => salir && BackHandler.exitApp());
      return true;
    });
    return () => boton.remove();
  }, [hayDatos, navigation, title, text]);
}
