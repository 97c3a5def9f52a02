import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';

type Arrival = { Loaded: ComponentType } | { error: unknown };

/**
 * A component whose code is loaded when it is first drawn, with `Placeholder` in its place until then. This is how an
 * index.ts gives a heavy component, and how a layout gets its body:
 *
 *   export const NfcReader = lazyComponent(() => import('./components/NfcReader'), 'NfcReader');
 *
 * `import()` names the component's own file, never an index.ts.
 *
 * It waits in a state, not in `Suspense`: React holds back what follows a fallback for up to 300 ms, also on a phone,
 * where the code is there at once, and a home stands behind several of these.
 */
export function lazyComponent<Name extends string, Module extends Record<Name, (props: never) => ReactNode>>(
  load: () => Promise<Module>,
  name: Name,
  Placeholder?: ComponentType,
): Module[Name] & { preload: () => Promise<unknown> } {
  let known: Arrival | undefined;
  const arrive = async () => (known = { Loaded: (await load())[name] as unknown as ComponentType });

  function Lazy(props: object) {
    const [arrival, setArrival] = useState(() => known);
    useLayoutEffect(() => {
      if (!arrival) arrive().then(setArrival, (error: unknown) => setArrival({ error }));
    }, [arrival]);

    if (!arrival) return Placeholder ? <Placeholder /> : null;
    if ('error' in arrival) throw arrival.error;
    return <arrival.Loaded {...props} />;
  }
  return Object.assign(Lazy as unknown as Module[Name], { preload: arrive });
}
