import { QueryClient } from '@tanstack/react-query';

/** The app's one query cache. Each screen answers for its own failed queries, so none is tried again behind its back. */
export const queryClient = new QueryClient({ defaultOptions: { queries: { retry: false } } });

/** For a query that each visit asks anew, and that learns at once when there is no network. */
export const FOR_ONE_VISIT = { gcTime: 0, networkMode: 'always', refetchOnWindowFocus: false } as const;

/** Forgets every answer, also those still on their way. What is on screen asks again. */
export function emptyQueryCache(): void {
  queryClient.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
  void queryClient.resetQueries();
}
