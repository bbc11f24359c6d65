import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Badge } from '@/components/deal-card/Badge';
import { TypedBadge } from '@/components/deal-card/TypedBadge';
import { Box } from '@/components/design-system/Box';

import type { DealSlideProps } from '../dealSlideProps';

type ChipRowProps = Pick<DealSlideProps, 'deal' | 'showSponsoredBadge' | 'showTop50Frequency'> & {
  style?: StyleProp<ViewStyle>;
};

/** What admins see of a deal's placement. */
export function ChipRow({ deal, showSponsoredBadge, showTop50Frequency, style }: ChipRowProps) {
  const isSponsored = Boolean(showSponsoredBadge && deal.is_sponsored);
  const daysInMonth = (showTop50Frequency && deal.top50_days_past_month) || 0;
  if (!isSponsored && daysInMonth <= 0) return null;
  return (
    <Box style={[styles.row, style]}>
      {isSponsored && <TypedBadge type="sponsored" size="lg" />}
      {daysInMonth > 0 && (
        <Badge
          text={`Top 50 · 7d: ${deal.top50_days_past_week ?? 0} · 30d: ${daysInMonth}`}
          backgroundColor="#2563EB"
          textColor="#FFFFFF"
        />
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 14, pointerEvents: 'none' },
});
