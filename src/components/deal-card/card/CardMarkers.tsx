import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';

import type { DealCardProps } from './dealCardProps';
import { Badge } from '../Badge';
import { CandidateSourceBadge } from '../CandidateSourceBadge';
import { CommissionBadge } from '../CommissionBadge';
import { PercentageBadge } from '../PercentageBadge';
import { getRankBadgeTheme, RankMedal } from '../RankMedal';
import { TypedBadge } from '../TypedBadge';

interface CardMarkersProps {
  card: DealCardProps;
  floatingPercentage?: number;
  isSponsored: boolean;
}

export const hasMarkers = ({ card, floatingPercentage, isSponsored }: CardMarkersProps): boolean =>
  Boolean(
    floatingPercentage ||
    isSponsored ||
    card.showRank ||
    card.showCommission ||
    card.showLgbmScore ||
    card.showTop50Frequency ||
    card.showCandidateSource,
  );

/** What lies over the top left of the picture. One column, so that nothing has to be measured to stay clear. */
export function CardMarkers({ card, floatingPercentage, isSponsored }: CardMarkersProps) {
  const { deal } = card;
  const { lgbm_score: score, top50_days_past_week: week, top50_days_past_month: month } = deal;
  return (
    <View style={styles.column}>
      {card.showRank && <TopRankOverlay rank={card.rank ?? 0} />}
      {card.showCommission && <CommissionBadge deal={deal} />}
      {card.showLgbmScore && typeof score === 'number' && (
        <Badge text={`lgbm: ${score.toFixed(3)}`} size="xs" backgroundColor={greys.ink} textColor="#FFFFFF" />
      )}
      {card.showTop50Frequency && (month ?? 0) > 0 && (
        <Badge
          text={`Top 50 · 7d: ${week ?? 0} · 30d: ${month}`}
          size="xs"
          backgroundColor="#2563EB"
          textColor="#FFFFFF"
        />
      )}
      {card.showCandidateSource && (
        <View style={styles.cut}>
          <CandidateSourceBadge source={deal.personalization_candidate_source} />
        </View>
      )}
      {floatingPercentage !== undefined && <PercentageBadge percentage={floatingPercentage} />}
      {isSponsored && <TypedBadge type="sponsored" size="sm" />}
    </View>
  );
}

function TopRankOverlay({ rank }: { rank: number }) {
  const t = useTranslations('components.top.rankOverlay');
  const theme = getRankBadgeTheme(rank);
  if (!theme) return null;
  return (
    <View accessibilityLabel={t('topRank', { rank })} style={styles.medal}>
      <RankMedal rank={rank} theme={theme} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', top: 8, left: 7, right: 35, alignItems: 'flex-start', gap: 5.25 },
  medal: { marginTop: -1, marginBottom: -6 },
  cut: { flexDirection: 'row', maxWidth: '100%' },
});
