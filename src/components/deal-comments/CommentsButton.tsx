import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { MessageCircle } from '@/components/design-system/firstIcons';
import { greys } from '@/components/design-system/greys';
import { useDealCommentCount, useDealComments } from '@/hooks/useDealComments';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { useSheetCode } from '@/hooks/useSheetCode';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { formatHumanReadable } from '@korvanta/utils/formats';

const ICON_SIZE = 24;

const loadSheet = () => import('./CommentsSheet');

/** Opens a deal's comments. Neither they nor their sheet are loaded before that. */
export function CommentsButton({ deal }: { deal: ProductDeal }) {
  const t = useTranslations('components.deals.comments');
  const isEnabled = useFeatureFlag(FEATURE_FLAG_KEYS.DEAL_COMMENTS) === true;
  const asin = deal.asin ?? '';
  const thread = useDealComments(asin, deal.title);
  const count = useDealCommentCount(deal, thread);
  // Lists reuse the button: its sheet goes with the deal that it was opened for.
  const [opened, setOpened] = useState<{ asin: string; visible: boolean }>();
  if (opened && opened.asin !== asin) setOpened(undefined);
  const sheet = { visible: opened?.visible ?? false, onClose: () => setOpened({ asin, visible: false }) };
  const code = useSheetCode(loadSheet, sheet);
  if (!isEnabled) return null;

  function open() {
    thread.loadInitial();
    setOpened({ asin, visible: true });
  }

  return (
    <>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={count > 0 ? t('countTitle', { count }) : t('title')}
        testID="deal-comments-button"
        hitSlop={5}
        onPress={open}
        style={styles.button}
      >
        <Box style={styles.icon}>
          <MessageCircle size={ICON_SIZE} color={greys.muted} />
        </Box>
        <AppText size={10} aria-hidden={count === 0} style={[styles.count, count === 0 && styles.unseen]}>
          {formatHumanReadable(count)}
        </AppText>
      </AppPressable>
      {opened && code && (
        <code.CommentsSheet
          {...sheet}
          commentsApi={thread}
          tracking={{ event: 'deal_comment', properties: { asin } }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: { zIndex: 30, alignItems: 'center', padding: 3.5 },
  icon: { width: ICON_SIZE, height: ICON_SIZE + 4, justifyContent: 'center' },
  count: { lineHeight: 12, color: greys.muted },
  unseen: { opacity: 0 },
});
