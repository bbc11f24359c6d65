import { connectAnalytics } from '@/lib/analytics/connectAnalytics';
import { mmkv, readJson } from '@/lib/storage';
import { defaultFilters } from '@korvanta/utils/deals/filterState';

import type { DealPage } from './fetchDealsPage';
import { resolveFeedRanking } from './loader/feedRanking';
import type { DealListInputs } from './loader/listInputs';
import { buildPageQuery, fetchAllowedPage } from './loader/listPages';

const HABITS_KEY = 'home_feed_habits_v1';
/** A start that took longer than this asks anew. */
const LIFE_MS = 30_000;

/** What the home tab's query depends on and is not known yet when the market is: that of last time stands in. */
type Habits = Pick<DealListInputs, 'ranking' | 'blockedStores'>;

let early: { question: string; deals: Promise<DealPage>; startedAt: number } | undefined;

const mixOf = ({ ranking }: Habits) => (ranking.isInExperiment ? false : ranking.retailerMixVariant);

const questionOf = (query: URLSearchParams, habits: Habits) =>
  JSON.stringify([query.toString(), habits.blockedStores, habits.ranking.exploreVariant, mixOf(habits)]);

function readHabits(): Habits {
  const { ranking, blockedStores } = (readJson(mmkv, HABITS_KEY) ?? {}) as Partial<Habits>;
  return typeof ranking?.exploreVariant === 'string' && Array.isArray(blockedStores)
    ? { ranking, blockedStores }
    : { ranking: resolveFeedRanking(undefined, undefined, undefined), blockedStores: [] };
}

function writeHabits({ ranking, blockedStores }: Habits): void {
  try {
    mmkv.set(HABITS_KEY, JSON.stringify({ ranking, blockedStores }));
  } catch {
    // The next start may ask twice.
  }
}

async function fetchFirstPage(query: URLSearchParams, habits: Habits): Promise<DealPage> {
  // The feed knows a shopper without an account by the id that analytics has for them.
  await Promise.resolve(connectAnalytics()).catch(() => {});
  return fetchAllowedPage(query, habits, { isCollectionPage: false, mix: mixOf(habits) });
}

/** Asks for the home tab's first page while the app is still starting. The market has to be known. */
export function prefetchHomePage(): void {
  const habits = readHabits();
  const query = buildPageQuery(defaultFilters, 1, {});
  early = {
    question: questionOf(query, habits),
    deals: fetchFirstPage(query, habits),
    startedAt: Date.now(),
  };
  // The list that takes the request over tells of its failure.
  early.deals.catch(() => {});
}

/** Gives the early request to the home tab's first page: once, and only if it asked for the same deals. */
export function takeEarlyHomePage(query: URLSearchParams, habits: Habits): Promise<DealPage> | null {
  writeHabits(habits);
  const page = early;
  early = undefined;
  const isSame = page?.question === questionOf(query, habits);
  return isSame && Date.now() - page.startedAt <= LIFE_MS ? page.deals : null;
}
