import { type Href, useNavigationContainerRef, useRouter } from 'expo-router';
import { type NavigationState, type PartialState, StackActions } from 'expo-router/react-navigation';

type State = NavigationState | PartialState<NavigationState>;
type Pestana = Extract<Href, { pathname: string }>;

/** What is entered on these screens lives only while they are open, and they do not ask before they close. */
const FORMULARIO = /^(asistencia\/|cierre\/|sesion-firma\/|bolsa\/nueva-oferta$|fichaje-profesor$)/;

const conFormulario = (routes: State['routes']): boolean =>
  routes.some(({ name, state }) => FORMULARIO.test(name) || conFormulario(state?.routes ?? []));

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
 * Opens a tab from wherever the user is, in the tabs that are open: what lies above them closes. `push` would stack a
 * second set, and `dismissTo` sees only one stack and does nothing among the tabs. A form is never closed: then
 * `sobreFormulario` says how the tab comes above it.
 */
export function useIrAPestana() {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  return (pestana: Pestana, sobreFormulario: 'push' | 'replace') => {
    const grupos = pestana.pathname.split('/').slice(1, -1);
    // The router wraps the root layout in one route of its own.
    const pilas = encima(navigation.getRootState().routes[0]?.state, grupos);
    if (!pilas || pilas.some(({ routes }) => conFormulario(routes))) return router[sobreFormulario](pestana);
    for (const { key, routes } of pilas)
      if (routes.length > 0) navigation.dispatch({ ...StackActions.pop(routes.length), target: key });
    router.navigate(pestana);
  };
}
