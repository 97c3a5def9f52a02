import { type ComponentType, lazy, type ReactNode, Suspense } from 'react';

/**
 * A component whose code is loaded when it is first drawn, with `Placeholder` in its place until then. This is how an
 * index.ts gives a heavy component, and how a layout gets its body:
 *
 *   export const NfcReader = lazyComponent(() => import('./components/NfcReader'), 'NfcReader');
 *
 * `import()` names the component's own file, never an index.ts.
 */
export function lazyComponent<Name extends string, Module extends Record<Name, (props: never) => ReactNode>>(
  load: () => Promise<Module>,
  name: Name,
  Placeholder?: ComponentType,
): Module[Name] {
  const Loaded = lazy(async () => ({ default: (await load())[name] as unknown as ComponentType }));
  const Lazy = (props: object) => (
    <Suspense fallback={Placeholder ? <Placeholder /> : null}>
      <Loaded {...props} />
    </Suspense>
  );
  return Lazy as unknown as Module[Name];
}
