import { queryClient } from '@/lib/queryClient';
import { forgetWithShopper } from '@korvanta/utils/forgetting';

/** Outlives the landing: only "Cancel", the cross and the shopper's departure forget what was typed. */
let typedSearch = '';

export const recallTypedSearch = (): string => typedSearch;

export const rememberTypedSearch = (text: string): void => void (typedSearch = text);

export const forgetTypedSearch = (): void => rememberTypedSearch('');

forgetWithShopper(forgetTypedSearch);

export const SEARCH_HISTORY_KEY = 'search-history';

/** The recent searches as screens show them, once the device has forgotten its own. */
export const forgetShownSearches = (): Promise<void> =>
  queryClient.resetQueries({ queryKey: [SEARCH_HISTORY_KEY] });
