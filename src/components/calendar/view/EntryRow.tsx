import { memo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { BellFillIcon, BellIcon, CalendarDays } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { getAppFontFaceStyle } from '@/components/design-system/typography';
import { useByTheClock } from '@/hooks/useByTheClock';
import { isReminderStillAhead } from '@/lib/notifications/foodDealReminders';
import { CALENDAR_COLORS, type CalendarItem } from '@korvanta/calendar/items';
import { isCalendarEndingSoon } from '@korvanta/calendar/selection';

import { CALENDAR_TYPE_LABELS, useCalendarTexts, useDayFormat } from '../labels';
import { CALENDAR_ACCENT } from '../palette';
import { calendarStyles } from './parts';

interface Props {
  item: CalendarItem;
  today: string;
  hasReminder: boolean;
  onOpen: (item: CalendarItem) => void;
  onReminder: (item: CalendarItem) => void;
}

export const EntryRow = memo(function EntryRow({ item, today, hasReminder, onOpen, onReminder }: Props) {
  const t = useCalendarTexts();
  const blogText = useTranslations('components.pages.blog');
  const format = useDayFormat();
  const { background, ink } = CALENDAR_COLORS[item.category];
  const isStillAhead = useByTheClock(() => isReminderStillAhead(item.start));
  const isUrgent = isCalendarEndingSoon(item, today);
  const timing = isUrgent
    ? t(item.end === today ? 'endsToday' : 'endsTomorrow')
    : item.start === item.end
      ? t('allDay')
      : t('untilDate', { date: format(item.end, 'shortDate') });

  const content = (
    <>
      <View style={styles.copy}>
        <AppText numberOfLines={3} style={calendarStyles.strong}>
          {item.title}
        </AppText>
        <AppText size={13} numberOfLines={2} style={styles.details}>
          {item.retailer ? `${item.retailer} · ` : ''}
          <Text style={isUrgent && styles.urgent}>{timing}</Text>
        </AppText>
        <AppText size={11} style={[styles.tag, { color: ink, backgroundColor: background }]}>
          {t(CALENDAR_TYPE_LABELS[item.category])}
        </AppText>
      </View>
      <EventImage key={`${item.id}:${item.image}`} item={item} />
    </>
  );

  return (
    <View testID="calendar-entry">
      {item.href || item.kind === 'event' ? (
        <Pressable
          accessibilityRole="button"
          onPress={() => onOpen(item)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          {content}
        </Pressable>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
      {item.kind !== 'event' && (isStillAhead || hasReminder) && (
        <View style={styles.bell}>
          <IconAction
            raised
            size={36}
            accessibilityLabel={blogText(hasReminder ? 'calendar.reminderSetShort' : 'remindMe')}
            accessibilityState={{ selected: hasReminder }}
            onPress={() => onReminder(item)}
          >
            {hasReminder ? (
              <BellFillIcon size={18} color={CALENDAR_ACCENT} />
            ) : (
              <BellIcon size={18} color={greys.label} />
            )}
          </IconAction>
        </View>
      )}
    </View>
  );
});

function EventImage({ item }: { item: CalendarItem }) {
  const [hasFailed, setHasFailed] = useState(false);
  const { background, ink } = CALENDAR_COLORS[item.category];
  return (
    <View aria-hidden style={[styles.tile, { backgroundColor: background }]}>
      {item.image && !hasFailed ? (
        <CachedImage source={item.image} style={StyleSheet.absoluteFill} onError={() => setHasFailed(true)} />
      ) : item.retailer ? (
        <AppText size="xl" style={{ color: ink }}>
          {item.retailer.slice(0, 2).toUpperCase()}
        </AppText>
      ) : (
        <CalendarDays size={28} color={ink} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  pressed: { opacity: 0.7 },
  copy: { flex: 1, gap: 6 },
  details: { color: greys.body },
  urgent: { ...getAppFontFaceStyle('bold'), color: tints.deepRed },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 8,
    fontWeight: '700',
  },
  tile: {
    width: 84,
    height: 84,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  bell: { position: 'absolute', top: 6, right: 6 },
});
