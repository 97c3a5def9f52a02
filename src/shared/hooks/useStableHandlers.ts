import { useLayoutEffect, useState } from 'react';

type AllFunctions<Handlers> = Record<keyof Handlers, (...given: never[]) => void>;

function relayTo<Handlers extends AllFunctions<Handlers>>(first: Handlers) {
  let newest = first;
  const names = Object.keys(first) as (keyof Handlers)[];
  const relays = names.map((name) => [name, (...given: never[]) => newest[name](...given)]);
  return {
    stable: Object.fromEntries(relays) as Handlers,
    follow(handlers: Handlers) {
      newest = handlers;
    },
  };
}

/**
 * The same object at every render, whose functions call the newest ones: the rows of a list that take it are not drawn
 * again with their screen. For events only, never for what a render reads; the names must not change.
 */
export function useStableHandlers<Handlers extends AllFunctions<Handlers>>(handlers: Handlers): Handlers {
  const [{ stable, follow }] = useState(() => relayTo(handlers));
  useLayoutEffect(() => follow(handlers));
  return stable;
}
