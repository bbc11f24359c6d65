import { useQuery } from '@tanstack/react-query';
import { useLocale } from 'use-intl';

import { useAuth } from '@/hooks/useAuth';
import { useStableHandler } from '@/hooks/useStableHandler';
import { LOG_CONTEXTS, LOG_TAGS, logger } from '@/lib/logger';
import { queryClient } from '@/lib/queryClient';
import { classifyDealError, type DealErrorClassification } from '@korvanta/api';

export type PageState<Item> =
  | { status: 'ready'; item: Item }
  | { status: 'error'; failure: DealErrorClassification['type']; item?: undefined }
  | { status: 'loading' | 'missing'; item?: undefined };

/**
 * The post or member that a page is about, loaded afresh with each visit. `load` gives null for what is gone; its signal
 * tells that nobody waits for it any more.
 */
export function usePageRecord<Item>(
  subject: 'post' | 'profile',
  id: string,
  load: (id: string, signal: AbortSignal) => Promise<Item | null>,
) {
  const locale = useLocale();
  const keyFor = (userId?: string) => [`community-${subject}`, userId, locale, id];
  const queryKey = keyFor(useAuth().user?.id);
  const { data, error, refetch } = useQuery(
    {
      queryKey,
      queryFn: ({ signal }) => load(id, signal).catch((failure: unknown) => logAndPassOn(subject, failure)),
      // A guest who signs in on the page keeps what they see, and their place in it, until their own record is there.
      initialData: () => queryClient.getQueryData<Item | null>(keyFor()) ?? undefined,
      enabled: id !== '',
      staleTime: 0,
      gcTime: 0,
      retry: false,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
    queryClient,
  );
  const change = useStableHandler((update: (item: Item) => Item) => {
    queryClient.setQueryData<Item | null>(queryKey, (item) => (item ? update(item) : undefined));
  });

  function stateOf(): PageState<Item> {
    if (data) return { status: 'ready', item: data };
    if (!id || data === null) return { status: 'missing' };
    return error ? { status: 'error', failure: classifyDealError(error).type } : { status: 'loading' };
  }
  return { state: stateOf(), change, retry: () => void refetch() };
}

function logAndPassOn(subject: string, failure: unknown): never {
  const { type, message } = classifyDealError(failure);
  logger.error(
    { context: LOG_CONTEXTS.API, tags: [LOG_TAGS.ERROR] },
    `Community ${subject} fetch failed [${type}]: ${message}`,
  );
  throw failure;
}
