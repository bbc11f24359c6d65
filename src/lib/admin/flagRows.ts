import { FEATURE_FLAG_KEYS, type FeatureFlagValue } from '@korvanta/constants';

export const FLAG_STATES = ['on', 'off', 'variant', 'unset'] as const;
export type FlagState = (typeof FLAG_STATES)[number];

export interface FeatureFlagRow {
  key: string;
  /** Its name in `FEATURE_FLAG_KEYS`, for a flag that the app knows. */
  constantName: string | undefined;
  /** The override, else what the service reports. */
  value: FeatureFlagValue;
  isOverridden: boolean;
  state: FlagState;
  payload: unknown;
}

export interface FlagSnapshot {
  flags?: Readonly<Record<string, FeatureFlagValue>>;
  payloads?: Readonly<Record<string, unknown>>;
}

export function classifyState(value: unknown): FlagState {
  if (typeof value === 'boolean') return value ? 'on' : 'off';
  return value === undefined ? 'unset' : 'variant';
}

// Maps, so that a flag may be called "constructor".
const mapOf = <Value>(record: Readonly<Record<string, Value>> | undefined) =>
  new Map(Object.entries(record ?? {}));

/** The app's own flags, then those that only the service knows, then those that are only overridden. */
export function buildFlagRows(snapshot: FlagSnapshot, overrides: FlagSnapshot['flags']): FeatureFlagRow[] {
  const names = new Map<string, string>(Object.entries(FEATURE_FLAG_KEYS).map(([name, key]) => [key, name]));
  const [flags, payloads, overridden] = [mapOf(snapshot.flags), mapOf(snapshot.payloads), mapOf(overrides)];
  return [...new Set([...names.keys(), ...flags.keys(), ...overridden.keys()])].map((key) => {
    const value = overridden.get(key) ?? flags.get(key);
    return {
      key,
      constantName: names.get(key),
      value,
      isOverridden: overridden.has(key),
      state: classifyState(value),
      payload: payloads.get(key),
    };
  });
}

export function searchFlagRows(rows: readonly FeatureFlagRow[], search: string): FeatureFlagRow[] {
  const wanted = search.trim().toLowerCase();
  return rows.filter((row) =>
    [row.key, row.constantName].some((text) => text?.toLowerCase().includes(wanted)),
  );
}
