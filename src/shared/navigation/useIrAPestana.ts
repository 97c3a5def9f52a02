import { type Href, useNavigationContainerRef, useRouter } from 'expo-router';
import {
  type NavigationState,
  type PartialState,
  StackActions,
  useRoute,
} from 'expo-router/react-navigation';

import { SHOW_ONLY } from './pushedScreens';

type State = NavigationState | PartialState<NavigationState>;
type Pestana = Extract<Href, { pathname: string }>;

/** A group, such as "(tabs)", is judged by what it holds. */
const conFormulario = (routes: State['routes'], propia: string): boolean =>
  routes.some(({ key, name, state }) => {
    if (key === propia) return false;
    return name.startsWith('(') ? conFormulario(state?.routes ?? [], propia) : !SHOW_ONLY.has(name);
  });

/** For each stack on the way through these groups, the screens that lie above that way; null when it is not open. */
function encima(
  state: State | undefined,
  [grupo, ...dentro]: string[],
): { key?: string; routes: State['routes'] }[] | null {
  if (!grupo) return [];
  const index = state?.routes.findIndex(({ name }) => name === grupo) ?? -1;
  if (!state || index < 0) return null;
  const resto = encima(state.routes[index]!.state, dentro);
  return resto && [{ key: state.key, routes: state.routes.slice(index + 1) }, ...resto];
}

/**
 * Leaves this screen for a tab, in the tabs that are open: what lies between closes too. `replace` would stack a second
 * set, and `dismissTo` sees only one stack. A screen between that may hold somebody's input is never closed: then the
 * second set it is.
 */
export function useIrAPestana() {
  const router = useRouter();
  const propia = useRoute().key;
  const navigation = useNavigationContainerRef();
  return (pestana: Pestana) => {
    const grupos = pestana.pathname.split('/').slice(1, -1);
    // The router wraps the root layout in one route of its own.
    const pilas = encima(navigation.getRootState().routes[0]?.state, grupos);
    if (!pilas || pilas.some(({ routes }) => conFormulario(routes, propia))) return router.replace(pestana);
    for (const { key, routes } of pilas)
      if (routes.length > 0) navigation.dispatch({ ...StackActions.pop(routes.length), target: key });
    router.navigate(pestana);
  };
}
