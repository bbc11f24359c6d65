import { StyleSheet, type ViewProps } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { MessageCircle } from '@/components/design-system/firstIcons';
import { greys } from '@/components/design-system/greys';
import { useDealCommentCount } from '@/hooks/useDealComments';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { formatHumanReadable } from '@korvanta/utils/formats';

const ICON_SIZE = 24;

/** Says how many comments a deal has. Their sheet stands beside the list: a list is replaced when its height changes. */
export function CommentsButton({
  deal,
  ...props
}: Omit<ViewProps, 'style' | 'children'> & { deal: ProductDeal; onPress: () => void }) {
  const t = useTranslations('components.deals.comments');
  const isEnabled = useFeatureFlag(FEATURE_FLAG_KEYS.DEAL_COMMENTS) === true;
  const count = useDealCommentCount(deal);
  if (!isEnabled) return null;

  return (
    <AppPressable
      {...props}
      accessibilityRole="button"
      accessibilityLabel={count > 0 ? t('countTitle', { count }) : t('title')}
      testID="deal-comments-button"
      hitSlop={5}
      style={styles.button}
    >
      <Box style={styles.icon}>
        <MessageCircle size={ICON_SIZE} color={greys.muted} />
      </Box>
      <AppText size={10} aria-hidden={count === 0} style={[styles.count, count === 0 && styles.unseen]}>
        {formatHumanReadable(count)}
      </AppText>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  button: { zIndex: 30, alignItems: 'center', padding: 3.5 },
  icon: { width: ICON_SIZE, height: ICON_SIZE + 4, justifyContent: 'center' },
  count: { lineHeight: 12, color: greys.muted },
  unseen: { opacity: 0 },
});
