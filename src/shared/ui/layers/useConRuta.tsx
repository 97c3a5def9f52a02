import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { LocalRouteParamsContext } from 'expo-router/build/Route';
import {
  NavigationContext,
  NavigationRouteContext,
  PreventRemoveContext,
} from 'expo-router/react-navigation';
import { type ReactNode, use } from 'react';

import { Accent } from '../theme/Accent';

/**
 * Content that still knows the caller's route, its parameters, its accent and whether it is in front, wherever it is drawn. The
 * router's entry points do not export the contexts of `useIsFocused` and `useLocalSearchParams`.
 */
export function useConRuta(children: ReactNode) {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const params = use(LocalRouteParamsContext);
  const focused = use(IsFocusedContext);
  const preventRemove = use(PreventRemoveContext);
  const accent = use(Accent);
  return (
    <NavigationContext value={navigation}>
      <NavigationRouteContext value={route}>
        <LocalRouteParamsContext value={params}>
          <IsFocusedContext value={focused}>
            <PreventRemoveContext value={preventRemove}>
              <Accent value={accent}>{children}</Accent>
            </PreventRemoveContext>
          </IsFocusedContext>
        </LocalRouteParamsContext>
      </NavigationRouteContext>
    </NavigationContext>
  );
}
