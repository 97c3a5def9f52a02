import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';

import { confirmar } from '@/shared/ui/dialogos';

interface Aviso {
  titulo: string;
  texto: string;
}

const quiereSalir = (aviso: Aviso) => confirmar({ ...aviso, si: 'Salir', no: 'Seguir aquí', peligro: true });

/** Asks before a way back takes what has not been handed in. */
export function useAvisoAlSalir(hayDatos: boolean, { titulo, texto }: Aviso) {
  const navigation = useNavigation();
  usePreventRemove(hayDatos, ({ data }) => {
    void quiereSalir({ titulo, texto }).then((salir) => salir && navigation.dispatch(data.action));
  });

  // Behind a screen that a link has opened lies nothing: the phone's back button would end the app unasked.
  useEffect(() => {
    if (!hayDatos) return;
    const boton = BackHandler.addEventListener('hardwareBackPress', () => {
      if (navigation.canGoBack()) return false;
      void quiereSalir({ titulo, texto }).then((salir) => salir && BackHandler.exitApp());
      return true;
    });
    return () => boton.remove();
  }, [hayDatos, navigation, titulo, texto]);
}
