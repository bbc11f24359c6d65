import type { Deal } from './deal';
import { Random } from './random';

const SOURCES = ['global_lgbm_top500', 'category_affinity_lgbm', 'brand_affinity_lgbm', 'twotower_ann'];

/** How a deal has been doing: its days in the top 50, and which recommenders propose it. */
export function standingOf({ hash, score }: Deal) {
  const random = new Random(`standing ${hash}`);
  const month = score > 0.8 ? random.whole(1, 30) : 0;
  return {
    top50_days_past_week: Math.min(month, random.whole(0, 7)),
    top50_days_past_month: month,
    personalization_candidate_source: SOURCES.filter((_, place) => place === 0 || random.chance(0.3)).join(
      ',',
    ),
  };
}

/** What a deal earns, for a list that asks for it. */
export function commissionsOf({ hash }: Deal) {
  const random = new Random(`commissions ${hash}`);
  return {
    creator_commission_percentage: random.pick([0, 4.5, 7.25, 12]),
    external_provider_commission: random.pick([0, 0, 8]),
    collab_commission_percentage: random.pick([0, 0, 0, 5]),
  };
}
