import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon } from '@/components/design-system/icons';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useDeferredMount } from '@/hooks/useDeferredMount';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import { goBackOr } from '@/lib/navigation/moves';
import { triggerLightImpact, triggerSelection } from '@/lib/platform/haptics';
import { loadCalendarEvents, useCalendarEventStore } from '@/stores/calendar-event-store';
import { calendarInitialDate, getCalendarMonth } from '@korvanta/calendar/dates';
import { normalizeCalendarItems } from '@korvanta/calendar/items';

import { useCalendarContent } from './calendarData';
import { CALENDAR_SURFACE } from './palette';
import { useCalendarReminders } from './screen/useCalendarReminders';
import { useOpenCalendarItem } from './screen/useOpenCalendarItem';
import { useToday } from './screen/useToday';
import { ConsumerCalendar } from './view/ConsumerCalendar';

function goBack() {
  void triggerLightImpact();
  goBackOr('/(tabs)/home');
}

export function BlogCalendarScreen() {
  const t = useTranslations('components.pages.blog.calendar');
  const common = useTranslations('common');
  const { track } = useAnalytics();
  const { bottom } = useSafeAreaInsets();
  const isReady = useDeferredMount();
  const today = useToday();
  const { selected_date: askedFor } = useLocalSearchParams();
  const [selected, setSelected] = useState(() => calendarInitialDate(askedFor, today));
  useStatusBarStyle('dark');

  const { from, to } = getCalendarMonth(selected);
  const { blog, food } = useCalendarContent(from, to);
  const { events, isLoading, error } = useCalendarEventStore();
  const posts = blog.data?.posts;
  const foodDeals = food.data?.deals;
  const hasFoodAnswer = food.data !== undefined;
  const items = normalizeCalendarItems({ posts, foodDeals, events, replaceFoodBlogs: hasFoodAnswer });
  const { hasReminder, toggleReminder } = useCalendarReminders(posts, foodDeals);
  const open = useOpenCalendarItem(selected);

  const reportView = useEffectEvent(() => void track('viewed_blog_calendar', { source: 'native' }));
  useEffect(() => {
    reportView();
    void loadCalendarEvents();
  }, []);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={styles.bar}>
        <IconAction size={40} accessibilityLabel={common('goBack')} testID="calendar-back" onPress={goBack}>
          <ChevronLeftIcon size={20} color={greys.ink} />
        </IconAction>
        <AppText accessibilityRole="header" size="xl" style={styles.title}>
          {t('title')}
        </AppText>
      </View>
      <ConsumerCalendar
        items={items}
        today={today}
        selected={selected}
        loading={blog.isPending || food.isPending || isLoading}
        hasError={blog.isError || food.isError || error !== null}
        contentReady={isReady}
        bottomInset={bottom}
        onSelect={(day) => {
          void triggerSelection();
          setSelected(day);
        }}
        onOpen={open}
        hasReminder={hasReminder}
        onReminder={toggleReminder}
        onRetry={() =>
          void Promise.all([blog.refetch(), food.refetch(), loadCalendarEvents({ force: true })])
        }
        onTopDeals={() => router.replace('/(tabs)/top')}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CALENDAR_SURFACE },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  title: { flex: 1, color: greys.title },
});
