import { forgetWithShopper } from './forgetting';
import { makeRoom } from './makeRoom';
import { randomUuid } from './randomUuid';
import type { SuggestionAttribution } from './searchSession';

/** The share of new slates that is reported. */
export const SUGGESTION_SLATE_SAMPLE_RATE = 1;
/** How long a list of suggestions stays unchanged before it counts as seen. */
export const SUGGESTION_SLATE_SETTLE_MS = 250;

const SLATE_LIFE_MS = 5 * 60_000;
const CLICK_LIFE_MS = 2 * 60_000;
const CLICKS_TRIMMED_TO = 20;
const LONGEST_TEXT = 100;

interface SuggestionRow {
  /** "store", "collection", "brand", "recent" or "suggestion". */
  type: string;
  text: string;
}

interface ShownSuggestions {
  prefix: string;
  items: readonly SuggestionRow[];
  variant?: string | null;
  modelVersion?: string | null;
  experimentVariant?: string | null;
  rerankerEligible?: boolean | null;
}

/** One list of suggestions that the shopper saw. */
interface SuggestionSlate {
  sessionId: string;
  prefix: string;
  shownAt: number;
  items: (SuggestionRow & { served_rank: number })[];
  model: ReturnType<typeof describeModel>;
}

let slate: SuggestionSlate | null = null;
let lastKey: string | null = null;
const clicks = new Map<string, { attribution: SuggestionAttribution; clickedAt: number }>();

const cut = (text: unknown) => (typeof text === 'string' ? text.trim().slice(0, LONGEST_TEXT) : '');
const normalize = (text: unknown) => cut(text).toLowerCase();
const isOutdated = ({ clickedAt }: { clickedAt: number }) => Date.now() - clickedAt > CLICK_LIFE_MS;

function describeModel(shown: ShownSuggestions) {
  const [modelVersion, experimentVariant] = [cut(shown.modelVersion), cut(shown.experimentVariant)];
  return {
    suggestion_variant: cut(shown.variant) || 'frequency',
    ...(modelVersion && { suggestion_model_version: modelVersion }),
    ...(experimentVariant && { suggestion_experiment_variant: experimentVariant }),
    suggestion_reranker_eligible: shown.rerankerEligible === true,
  };
}

/** What `search_suggestions_shown` says of a list; null for an empty one, and for the last one again. */
export function recordSuggestionSlate(shown: ShownSuggestions) {
  const prefix = normalize(shown.prefix);
  const items = (Array.isArray(shown.items) ? shown.items : [])
    .map((row: SuggestionRow, index) => ({ text: row?.text, type: row?.type, served_rank: index + 1 }))
    .filter(({ text }) => normalize(text));
  if (!prefix || items.length === 0) return null;

  const model = describeModel(shown);
  const key = JSON.stringify([prefix, model, items.map(({ type, text }) => [type, normalize(text)])]);
  if (key === lastKey) return null;
  lastKey = key;
  slate = { sessionId: randomUuid(), prefix, shownAt: Date.now(), items, model };
  if (Math.random() >= SUGGESTION_SLATE_SAMPLE_RATE) return null;
  return {
    suggestion_session_id: slate.sessionId,
    prefix,
    prefix_length: prefix.length,
    item_count: items.length,
    items,
    ...model,
  };
}

/** Remembers the picked row for the search that follows; empty for a row of no recent list. */
export function markSuggestionClick(row: SuggestionRow): SuggestionAttribution & { ms_since_shown?: number } {
  if (!slate || Date.now() - slate.shownAt > SLATE_LIFE_MS) return {};
  const text = normalize(row.text);
  const item = slate.items.find((shown) => shown.type === row.type && normalize(shown.text) === text);
  if (!item) return {};
  const attribution = {
    suggestion_session_id: slate.sessionId,
    suggestion_prefix: slate.prefix,
    suggestion_served_rank: item.served_rank,
    suggestion_type: item.type,
    ...slate.model,
  };
  makeRoom(clicks, CLICKS_TRIMMED_TO, isOutdated);
  clicks.set(text, { attribution, clickedAt: Date.now() });
  return { ...attribution, ms_since_shown: Date.now() - slate.shownAt };
}

/** The suggestion that a search came from, if one was picked just now. */
export function getSuggestionSearchAnalytics(query: string): SuggestionAttribution {
  const click = clicks.get(normalize(query));
  return click && !isOutdated(click) ? { ...click.attribution } : {};
}

export function resetSuggestionSlateSession(): void {
  slate = null;
  lastKey = null;
  clicks.clear();
}

forgetWithShopper(resetSuggestionSlateSession);
