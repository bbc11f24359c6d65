import { isText } from '@korvanta/utils/texts';

import { isListOf, isRecord, isTextOrNull } from './shapes';

export type QuickActionTarget =
  | { type: 'explore' | 'view_all_stores' | 'giveaway' | 'deal_calendar' | 'all_collections' }
  | { type: 'collection'; slug: string }
  | { type: 'url'; url: string };

export interface QuickActionItem {
  id: string;
  label: { en: string; es: string | null; de?: string | null };
  enabled: boolean;
  target: QuickActionTarget;
}

/** The pills under the search row of the home feed. */
export interface HomeQuickActionsConfig {
  items: readonly QuickActionItem[];
}

const PLAIN_TARGETS: readonly unknown[] = [
  'explore',
  'view_all_stores',
  'giveaway',
  'deal_calendar',
  'all_collections',
] satisfies QuickActionTarget['type'][];

const isFilled = (value: unknown) => isText(value) && value !== '';

function isTarget(value: unknown): boolean {
  if (!isRecord(value)) return false;
  if (value.type === 'collection') return isFilled(value.slug);
  if (value.type === 'url') return isFilled(value.url);
  return PLAIN_TARGETS.includes(value.type);
}

const isItem = (value: unknown) =>
  isRecord(value) &&
  isFilled(value.id) &&
  isRecord(value.label) &&
  isText(value.label.en) &&
  isTextOrNull(value.label.es) &&
  isTextOrNull(value.label.de ?? null) &&
  typeof value.enabled === 'boolean' &&
  isTarget(value.target);

export const isHomeQuickActionsConfig = (value: unknown): boolean =>
  isRecord(value) && isListOf(value.items, isItem);
