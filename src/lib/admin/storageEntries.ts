export const STORAGE_CATEGORIES = [
  'Popups',
  'Onboarding',
  'Deals',
  'Notifications',
  'Search',
  'UI',
  'Auth',
  'Support',
  'Tracking',
  'Migration',
  'Other',
] as const;

export type StorageCategory = (typeof STORAGE_CATEGORIES)[number];

/** The first that fits, in the order of the categories. */
const RULES: Record<StorageCategory, RegExp> = {
  Popups: /^promotional_popups:/,
  Onboarding: /^onboarding_/,
  Deals: /deal|collection|liked|home_last_page/,
  Notifications: /notification|review|push_token/,
  Search: /search/,
  UI: /scroll|indicator|tutorial/,
  Auth: /auth|posthog|user/,
  Support: /crisp/,
  Tracking: /tracking|amazon|appsflyer|refer/,
  Migration: /migrat/,
  Other: /^/,
};

const PREVIEW_LENGTH = 80;

export interface StorageEntry {
  key: string;
  value: string | null;
  category: StorageCategory;
}

export const categorizeKey = (key: string): StorageCategory =>
  STORAGE_CATEGORIES.find((category) => RULES[category].test(key))!;

/** Credentials are masked here, so that neither search nor copy ever holds one. */
export const toStorageEntries = (
  pairs: [key: string, value: string | null][],
  sessionKey: string,
): StorageEntry[] =>
  pairs
    .map(([key, value]) => ({
      key,
      value: value !== null && (key === sessionKey || /token/i.test(key)) ? '[redacted]' : value,
      category: categorizeKey(key),
    }))
    .sort((one, other) => one.key.localeCompare(other.key));

export function searchEntries(entries: StorageEntry[], query: string): StorageEntry[] {
  if (!query.trim()) return entries;
  const holds = (text: string | null) => text?.toLowerCase().includes(query.toLowerCase());
  return entries.filter(({ key, value }) => holds(key) || holds(value));
}

export const groupEntries = (entries: StorageEntry[]) =>
  STORAGE_CATEGORIES.map((name) => ({
    name,
    entries: entries.filter(({ category }) => category === name),
  })).filter((group) => group.entries.length > 0);

const truncate = (text: string) =>
  text.length > PREVIEW_LENGTH ? `${text.slice(0, PREVIEW_LENGTH)}…` : text;

export function formatValue(value: string | null): { preview: string; full: string; isJson: boolean } {
  try {
    const full = JSON.stringify(JSON.parse(value ?? ''), null, 2);
    return { preview: truncate(full), full, isJson: true };
  } catch {
    const full = value || 'null';
    return { preview: truncate(full), full, isJson: false };
  }
}

/** The text in runs, of which every second one is a match. */
export function splitAtMatches(text: string, query: string): string[] {
  if (!query.trim()) return [text];
  return text.split(new RegExp(`(${query.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`, 'i'));
}
