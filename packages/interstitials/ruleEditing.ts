/* For the tools that edit the rules; no feed needs any of it. */

import { candidatePositions, hashConfigs, type PlacementMap } from './placement';
import {
  byPriority,
  globalRowToConfigItem,
  type InterstitialConfigItem,
  type InterstitialConfigRow,
  type InterstitialType,
  type PlatformKey,
  type SubsectionKey,
} from './rules';

export const INTERSTITIAL_CONFIGS_TABLE = 'interstitial_configs';
export const INTERSTITIAL_PRESETS_TABLE = 'interstitial_presets';

export const INTERSTITIAL_TYPE_LABELS: Record<InterstitialType, string> = {
  'explore-feed': 'Explore Feed Card',
  membership: 'Membership offer',
  instagram: 'Instagram',
  tiktok: 'TikTok',
  trustpilot: 'TrustPilot',
  giveaway: 'Giveaway',
  hotdeals: 'Hot Deals',
};

export const PLATFORM_LABELS: Record<PlatformKey, string> = {
  mobile: 'Mobile App',
  'web-mobile': 'Website Mobile',
  'web-desktop': 'Website Desktop',
};

export const SUBSECTION_LABELS: Record<SubsectionKey, string> = {
  top50: 'Top 50',
  explore: 'Explore',
  deals: 'Deals',
};

export const rowToConfigItem = (row: InterstitialConfigRow): InterstitialConfigItem =>
  globalRowToConfigItem(row, row.section, row.enabled);

export const configItemToRow = ({ frequency, ...rule }: InterstitialConfigItem): InterstitialConfigRow => ({
  section: rule.section,
  type: rule.type,
  enabled: rule.enabled,
  type_config: rule.typeConfig,
  frequency_strategy: frequency.strategy,
  frequency_every_n: frequency.strategy === 'fixed' ? frequency.everyN : null,
  frequency_min: frequency.strategy === 'range' ? frequency.min : null,
  frequency_max: frequency.strategy === 'range' ? frequency.max : null,
  max_per_session: rule.maxPerSession,
  priority: rule.priority,
});

export interface PlacementConflict {
  position: number;
  winner: InterstitialType;
  losers: InterstitialType[];
}

export interface PlacementAnalysis {
  placements: PlacementMap;
  conflicts: PlacementConflict[];
  typeCounts: Partial<Record<InterstitialType, number>>;
}

/** Which places the rules want within their caps, and where they collide. Here no card makes way. */
export function analyzePlacements(
  configs: readonly InterstitialConfigItem[],
  horizon = 100,
): PlacementAnalysis {
  const hash = hashConfigs(configs);
  const rules = byPriority(configs);
  const candidates = new Map(rules.map((rule) => [rule.type, candidatePositions(rule, horizon, hash)]));
  const placements = new Map<number, InterstitialConfigItem>();
  const conflicts = new Map<number, PlacementConflict>();
  const typeCounts: PlacementAnalysis['typeCounts'] = {};

  for (const rule of rules) {
    let count = 0;
    for (const position of candidates.get(rule.type) ?? []) {
      if (rule.maxPerSession !== -1 && count >= rule.maxPerSession) break;
      const winner = placements.get(position)?.type;
      if (winner) {
        const losers = [...new Set([...(conflicts.get(position)?.losers ?? []), rule.type])];
        conflicts.set(position, { position, winner, losers });
      } else {
        placements.set(position, rule);
        count++;
      }
    }
    typeCounts[rule.type] = count;
  }
  const ordered = [...conflicts.values()].sort((one, other) => one.position - other.position);
  return { placements, conflicts: ordered, typeCounts };
}
