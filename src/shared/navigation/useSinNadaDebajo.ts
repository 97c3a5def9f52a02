import { useNavigationContainerRef } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';

/**
 * Closes what the router has put below a group that was opened by its own address. A copy of the signed-in area below
 * the login would stay under the one that opens next: the phone would register for messages, and send queues, twice.
 */
export function useSinNadaDebajo() {
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    function cerrar() {
      // The router wraps the root layout in one route of its own.
      const pila = navigation.getRootState().routes[0]?.state;
      if (pila?.stale !== false || pila.routes.length < 2) return;
      const sola = { ...pila, index: 0, routes: pila.routes.slice(-1) };
      navigation.dispatch({ ...CommonActions.reset(sola), target: pila.key });
    }
    if (navigation.isReady()) return cerrar();
    return navigation.addListener('ready', cerrar);
  }, [navigation]);
}
