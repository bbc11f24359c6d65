import { StyleSheet } from 'react-native';

import { Box } from '@/components/design-system/Box';
import { tints } from '@/components/design-system/tints';
import { LikeButton as CardLikeButton } from '@/components/favorites/CardLikeButton';

import type { DealCardProps } from './dealCardProps';
import { dealIdentity } from '../press/dealPress';

/** The heart and the menu at the top right, and the admins' buttons at the foot. */
export function CardControls({ card }: { card: DealCardProps }) {
  const { deal, OverflowButton } = card;
  const LikeButton = card.hideLikeButton ? undefined : (card.LikeButton ?? CardLikeButton);
  const adminButtons = [
    card.PriceHistoryButton,
    card.ReportDealButton,
    card.AdminAddCollectionButton,
    card.AdminNotificationButton,
  ];
  // Lists reuse cards: what a button holds must not pass to the next deal.
  const key = dealIdentity(deal);
  return (
    <>
      {(LikeButton || OverflowButton) && (
        <Box style={styles.corner}>
          {LikeButton && (
            <LikeButton
              deal={deal}
              size={20}
              likedColor={tints.brightRed}
              likedFillColor={tints.brightRed}
              fillColor="transparent"
              showZeroCount={card.showZeroLikeCount}
              onPress={card.onLikePress}
              getAnalyticsSource={card.getAnalyticsSource}
              getAnalyticsSourcePathBreakdown={card.getAnalyticsSourcePathBreakdown}
            />
          )}
          {OverflowButton && <OverflowButton deal={deal} position={card.overflowPosition} />}
        </Box>
      )}
      {adminButtons.some(Boolean) && (
        <Box key={key} style={styles.adminRow}>
          {adminButtons.map((Button, place) => Button && <Button key={place} deal={deal} />)}
        </Box>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 7,
    right: 7,
    alignItems: 'center',
    gap: 5.25,
    pointerEvents: 'box-none',
  },
  adminRow: { flexDirection: 'row', gap: 7, paddingHorizontal: 14, paddingBottom: 14 },
});
