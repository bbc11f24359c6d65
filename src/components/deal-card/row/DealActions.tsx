import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { Share2 } from '@/components/design-system/firstIcons';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { LikeButton as RowLikeButton } from '@/components/favorites/ActionsLikeButton';
import { useAnalytics } from '@/hooks/useAnalytics';
import { triggerLightImpact } from '@/lib/platform/haptics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { shareFromRow, type SourceGetters } from '../menu/sharing';

interface DealActionsProps extends SourceGetters {
  deal: ProductDeal;
  showShare: boolean;
  isTablet: boolean;
}

export const ACTION_GAP = 7;
export const actionSide = (isTablet: boolean) => (isTablet ? 42 : 38.5);
const iconSize = (isTablet: boolean) => (isTablet ? 24 : 20);

/** How many buttons `DealActions` needs room for. */
export const countActions = (showShare: boolean) => 1 + Number(showShare);

/** The heart and the share button of a row. */
export function DealActions(props: DealActionsProps) {
  const { deal, showShare, isTablet } = props;
  const heart = (
    <RowLikeButton
      style={isTablet ? styles.tablet : styles.phone}
      deal={deal}
      size={iconSize(isTablet)}
      color={greys.muted}
      likedColor={tints.brightRed}
      likedFillColor={tints.brightRed}
      direction="vertical"
      textSize="xs"
      getAnalyticsSource={props.getAnalyticsSource}
      getAnalyticsSourcePathBreakdown={props.getAnalyticsSourcePathBreakdown}
      testID="like-button"
    />
  );
  if (!showShare) return heart;
  return (
    <View style={styles.row}>
      {heart}
      <ShareButton {...props} />
    </View>
  );
}

function ShareButton(props: DealActionsProps) {
  const { deal, isTablet } = props;
  const t = useTranslations('components.deals.productDetailContent.actions');
  const { track } = useAnalytics();
  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={t('shareDeal')}
      hitSlop={3}
      onPress={() => {
        triggerLightImpact();
        void shareFromRow(deal, props, track);
      }}
      style={({ pressed }) => [
        isTablet ? styles.tablet : styles.phone,
        styles.share,
        pressed && styles.pressed,
      ]}
    >
      <Share2 size={iconSize(isTablet)} color={greys.muted} />
    </AppPressable>
  );
}

const button = (side: number) =>
  ({ width: side, minHeight: side, alignItems: 'center', justifyContent: 'center' }) as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ACTION_GAP },
  phone: button(actionSide(false)),
  tablet: button(actionSide(true)),
  share: { borderRadius: 9999, backgroundColor: greys.fill },
  pressed: { backgroundColor: greys.line },
});
