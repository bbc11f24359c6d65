import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { TitleBar } from '@/components/design-system/TitleBar';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useDeferredMount } from '@/hooks/useDeferredMount';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import { goBackOr } from '@/lib/navigation/moves';
import { triggerLightImpact, triggerSelection } from '@/lib/platform/haptics';
import { loadCalendarEvents, useCalendarEventStore } from '@/stores/calendar-event-store';
import { calendarInitialDate } from '@korvanta/calendar/dates';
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
  const { track } = useAnalytics();
  const { bottom } = useSafeAreaInsets();
  const isReady = useDeferredMount();
  const today = useToday();
  const { selected_date: askedFor } = useLocalSearchParams();
  const [selected, setSelected] = useState(() => calendarInitialDate(askedFor, today));
  useStatusBarStyle('dark');

  const { blog, food } = useCalendarContent(selected, today);
  const { events, isLoading, error } = useCalendarEventStore();
  const posts = blog.data?.posts;
  const foodDeals = food.deals;
  const items = normalizeCalendarItems({
    posts,
    foodDeals,
    events,
    replaceFoodBlogs: foodDeals !== undefined,
  });
  const { hasReminder, toggleReminder } = useCalendarReminders(posts, foodDeals);
  const open = useOpenCalendarItem(selected);

  const reportView = useEffectEvent(() => void track('viewed_blog_calendar', { source: 'native' }));
  useEffect(() => {
    reportView();
    void loadCalendarEvents();
  }, []);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <TitleBar title={t('title')} onBack={goBack} backTestID="calendar-back" largeButton />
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
});
