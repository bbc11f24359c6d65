import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Box } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { dealTypeBadgesOf } from './dealBadgeFacts';
import { DealTypeLabel } from '../DealTypeLabel';
import { StoreIdentity } from '../StoreIdentity';

interface StoreLineProps {
  deal: ProductDeal;
  size: 'sm' | 'md';
  showDealType?: boolean;
  /** For narrow places: the label has no icon, and goes below the shop instead of being cut. */
  wraps?: boolean;
  /** For the narrowest cards, which cannot grow: the label has neither pill nor divider. */
  bare?: boolean;
  /** A label of more letters than this has no icon. */
  longestBesideIcon?: number;
  style?: StyleProp<ViewStyle>;
}

/** In letters: beside the shop's name, a card or a phone's row has no room for more. */
export const LONGEST_LABEL_WITH_ICON = 11;

const WITHOUT_ICON = { icon: '' };
const WITHOUT_PILL = { withBackground: false };

/** The shop, and beside it how the discount is claimed. */
export function StoreLine({
  deal,
  size,
  showDealType,
  wraps,
  bare,
  longestBesideIcon,
  style,
}: StoreLineProps) {
  const badgeTypes = showDealType ? dealTypeBadgesOf(deal) : [];
  return (
    <Box
      style={[
        styles.line,
        showDealType && styles[size],
        wraps && styles.wrapping,
        bare && styles.tight,
        style,
      ]}
    >
      <StoreIdentity deal={deal} size={size} />
      {badgeTypes.length > 0 && (
        <>
          {!wraps && !bare && <Box style={styles.divider} />}
          <DealTypeLabel
            badgeTypes={badgeTypes}
            size={size}
            longestBesideIcon={longestBesideIcon}
            overrides={wraps ? WITHOUT_ICON : bare ? WITHOUT_PILL : undefined}
          />
        </>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5.25 },
  // As tall without a label as with one, so that the titles of a shelf stand on one line.
  sm: { minHeight: 23 },
  md: { minHeight: 26 },
  wrapping: { flexWrap: 'wrap', alignContent: 'center' },
  tight: { gap: 3.5 },
  divider: { width: 1, height: 17.5, backgroundColor: greys.line },
});
