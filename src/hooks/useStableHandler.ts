import { useCallback, useInsertionEffect, useRef } from 'react';

/** A handler that never changes and always calls the newest one: for lists and slides that are seldom drawn again. */
export function useStableHandler<Args extends unknown[], Result>(
  handler: (...args: Args) => Result,
): (...args: Args) => Result {
  const newest = useRef(handler);
  useInsertionEffect(() => {
    newest.current = handler;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}
