import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';

import { preguntar } from '@/shared/ui/dialogos';

async function quiereSalir() {
  const respuesta = await preguntar({
    titulo: '¿Salir sin enviar tus datos?',
    texto: 'No se guardan en este móvil: tendrás que empezar otra vez.',
    botones: [
      { clave: 'seguir', texto: 'Seguir aquí', estilo: 'cancel' },
      { clave: 'salir', texto: 'Salir', estilo: 'destructive' },
    ],
  });
  return respuesta === 'salir';
}

/** Asks before a way back takes what has not been handed in. */
export function useAvisoAlSalir(hayDatos: boolean) {
  const navigation = useNavigation();
  usePreventRemove(hayDatos, ({ data }) => {
    void quiereSalir().then((salir) => salir && navigation.dispatch(data.action));
  });

  // Behind a screen that a link has opened lies nothing: the phone's back button would end the app unasked.
  useEffect(() => {
    if (!hayDatos) return;
    const boton = BackHandler.addEventListener('hardwareBackPress', () => {
      if (navigation.canGoBack()) return false;
      void quiereSalir().then((salir) => salir && BackHandler.exitApp());
      return true;
    });
    return () => boton.remove();
  }, [hayDatos, navigation]);
}
