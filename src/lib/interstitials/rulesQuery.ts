import { queryOptions } from '@tanstack/react-query';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { queryClient } from '@/lib/queryClient';
import { supabase } from '@/lib/supabase';
import { DEFAULT_INTERSTITIAL_CONFIG } from '@korvanta/interstitials/defaultRules';
import {
  byPriority,
  CONFIG_STALE_TIME,
  type GlobalConfigRow,
  globalRowToConfigItem,
  INTERSTITIAL_GLOBAL_CONFIGS_TABLE,
  INTERSTITIAL_SECTION_ENABLED_TABLE,
  type InterstitialConfigItem,
  type SectionKey,
} from '@korvanta/interstitials/rules';

const ROOT = 'interstitial-rules';

interface Answer {
  rules: InterstitialConfigItem[];
  /** False when the backend could not be read; the next screen then asks again. */
  isLive: boolean;
}

async function readRules(section: SectionKey): Promise<InterstitialConfigItem[]> {
  const [enabled, global] = await Promise.all([
    supabase
      .from(INTERSTITIAL_SECTION_ENABLED_TABLE)
      .select('type, enabled')
      .eq('section', section)
      .eq('enabled', true),
    supabase.from(INTERSTITIAL_GLOBAL_CONFIGS_TABLE).select('*'),
  ]);
  if (enabled.error) throw enabled.error;
  if (enabled.data.length === 0) return [];
  if (global.error) throw global.error;

  const kinds = new Set(enabled.data.map(({ type }) => type));
  const rules = (global.data as GlobalConfigRow[])
    .filter(({ type }) => kinds.has(type))
    .map((row) => globalRowToConfigItem(row, section, true));
  return rules.length > 0 ? byPriority(rules) : DEFAULT_INTERSTITIAL_CONFIG[section];
}

/** The rules of a section's cards. It never fails: the built-in ones stand in. */
export const interstitialRulesQuery = (section: SectionKey) =>
  queryOptions({
    queryKey: [ROOT, section],
    async queryFn(): Promise<Answer> {
      try {
        return { rules: await readRules(section), isLive: true };
      } catch (error) {
        logger.error(
          { context: LOG_CONTEXTS.DEBUG },
          '[InterstitialConfig] Fetch error, using defaults:',
          error,
        );
        return { rules: DEFAULT_INTERSTITIAL_CONFIG[section], isLive: false };
      }
    },
    staleTime: ({ state }) => (state.data?.isLive ? CONFIG_STALE_TIME : 0),
    networkMode: 'always',
    refetchOnWindowFocus: false,
  });

/** Has the feeds of a section, or of all, read their rules again. */
export const invalidateInterstitialConfigCache = (section?: SectionKey): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: section ? [ROOT, section] : [ROOT] });
