import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { tints } from '@/components/design-system/tints';
import { useByTheClock } from '@/hooks/useByTheClock';
import {
  type DatedPost,
  formatBlogDateRange,
  formatDate,
  getBlogDateDisplay,
  type MonthStyle,
} from '@korvanta/blog/dates';

import { WHITE } from './palette';

interface Props {
  post: DatedPost;
  monthFormat?: MonthStyle;
  tone?: 'pill' | 'onMedia' | 'plain';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const LIVE = { ink: '#047857', pill: '#d1fae5', onMedia: '#ffffff33', plain: '#047857' };
const LOOKS = {
  expired: { text: 'expiredOn', ink: tints.deepRed, pill: '#fee2e2', onMedia: '#ef4444d9', plain: tints.red },
  'live-range': { text: 'liveRange', ...LIVE },
  'live-until': { text: 'liveUntil', ...LIVE },
  'live-starting': {
    text: 'liveStarting',
    ink: '#1d4ed8',
    pill: '#dbeafe',
    onMedia: '#ffffff33',
    plain: '#1d4ed8',
  },
  posted: { text: 'posted', ink: '#4b5563', pill: '#f3f4f6', onMedia: '#ffffff33', plain: '#9ca3af' },
} as const;

export function BlogDateBadge({ post, monthFormat = 'short', tone = 'pill', style, textStyle }: Props) {
  const t = useTranslations('components.pages.blog.dateBadge');
  const locale = useLocale();
  const today = useByTheClock(() => new Date().setUTCHours(0, 0, 0, 0));
  const display = getBlogDateDisplay(post, today);
  if (!display) return null;
  const look = LOOKS[display.variant];
  const when =
    'date' in display
      ? formatDate(display.date, monthFormat, locale)
      : formatBlogDateRange(display.start, display.end, monthFormat, locale);
  const color = { pill: look.ink, onMedia: WHITE, plain: look.plain }[tone];
  const label = (
    <AppText size="xs" style={[styles.text, { color }, textStyle]}>
      {t(look.text, { date: when, range: when })}
    </AppText>
  );
  return tone === 'plain' ? (
    label
  ) : (
    <View style={[styles.pill, { backgroundColor: look[tone] }, style]}>{label}</View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: 999,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  text: { fontWeight: '600' },
});
