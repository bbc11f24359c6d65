import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import {
  PRODUCT_TAG_URGENCY_BACKGROUND_COLOR,
  PRODUCT_TAG_URGENCY_ICON_COLOR,
  PRODUCT_TAG_URGENCY_TEXT_COLOR,
} from '@korvanta/constants/badges';

import { BadgeIcon } from './BadgeIcon';
import { useBadgeTexts } from './useBadgeTexts';

/** "Ending in 3h 20m", raised like a key. */
export function CountdownBadge({ remainingTime, compact }: { remainingTime: string; compact: boolean }) {
  const t = useBadgeTexts();
  return (
    <Box style={[styles.face, compact && styles.compact]}>
      <BadgeIcon name="Clock" size={compact ? 11 : 12} color={PRODUCT_TAG_URGENCY_ICON_COLOR} />
      <AppText size={11} numberOfLines={1} style={styles.label}>
        {t('countdown.dealEndsIn', { time: remainingTime })}
      </AppText>
    </Box>
  );
}

const LIP = 3;

const styles = StyleSheet.create({
  face: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    maxWidth: '100%',
    height: 26,
    marginTop: 7,
    marginBottom: LIP,
    paddingHorizontal: 9,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: '#FCA5A5',
    backgroundColor: PRODUCT_TAG_URGENCY_BACKGROUND_COLOR,
    boxShadow: `0px ${LIP}px 0px ${PRODUCT_TAG_URGENCY_TEXT_COLOR}`,
  },
  compact: { height: 24, borderRadius: 12 },
  label: {
    flexShrink: 1,
    lineHeight: 16,
    letterSpacing: 0.2,
    fontWeight: '700',
    includeFontPadding: false,
    color: PRODUCT_TAG_URGENCY_TEXT_COLOR,
  },
});
