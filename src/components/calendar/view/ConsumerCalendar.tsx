/*
 * Draws the calendar screen for one selected day: an error banner, the date card, the day's
 * heading and its list, plus the sheets that open over them. The parent owns the items, the
 * selected day and the reminders, while filters, sort, open sheet and paging live here. On each
 * render the items are filtered, narrowed to the day, sorted and split into those that start and
 * those that go on. The date card gets the filtered items of all days, so its marks follow the
 * filters too. Actions go back up through the callbacks.
 */
import { type ReactNode, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { CalendarDays } from '@/components/design-system/icons';
import { useLiveNews } from '@/components/design-system/useLiveNews';
import { useStableHandler } from '@/hooks/useStableHandler';
import { changePlace } from '@/lib/navigation/doublePress';
import { calendarHorizon, getCalendarMonth } from '@korvanta/calendar/dates';
import type { CalendarItem } from '@korvanta/calendar/items';
import {
  activeCalendarFilterCount,
  applyCalendarFilters,
  type CalendarFilters,
  calendarItemsOnDate,
  type CalendarSort,
  DEFAULT_CALENDAR_FILTERS,
  groupCalendarDay,
  nearestCalendarDate,
  sortCalendarItems,
} from '@korvanta/calendar/selection';

import { useNativeCalendarRankings } from '../calendarData';
import { useCalendarTexts, useDayFormat } from '../labels';
import { CALENDAR_ACCENT, CALENDAR_ACCENT_TINT } from '../palette';
import { DateSelector } from './DateSelector';
import { type CalendarSheet, DayHeading } from './DayHeading';
import { EntryRow } from './EntryRow';
import { calendarStyles, RowCard, TextButton } from './parts';
import { CalendarFiltersSheet } from '../sheets/CalendarFiltersSheet';
import { CalendarSearchSheet } from '../sheets/CalendarSearchSheet';
import { CalendarSortSheet } from '../sheets/CalendarSortSheet';
import { ShoppingEventDetails } from '../sheets/ShoppingEventDetails';

/**
 * Days are strings that must sort in date order, because they are compared as text.
 */
interface Props {
  items: CalendarItem[];
  today: string;
  selected: string;
  loading: boolean;
  hasError: boolean;
  /** The rows wait for it, so that the screen opens without them. */
  contentReady: boolean;
  bottomInset: number;
  onSelect: (day: string) => void;
  onOpen: (item: CalendarItem) => void;
  hasReminder: (item: CalendarItem) => boolean;
  /**
   * The caller runs onRefused when the reminder could not be set.
   */
  onReminder: (item: CalendarItem, onRefused: () => void) => void;
  onRetry: () => void;
  onTopDeals: () => void;
}

/**
 * Both the number of ongoing rows shown at first and the number added at each step.
 */
const ONGOING_PAGE = 12;
/**
 * Distance from the bottom, in layout units, at which more rows are added.
 */
const NEAR_THE_END = 600;

/** One day of the calendar. It reports nothing and leads nowhere by itself. */
export function ConsumerCalendar(props: Props) {
  const {
    items,
    today,
    selected,
    loading,
    hasError,
    contentReady,
    bottomInset,
    onSelect,
    onOpen,
    hasReminder,
  } = props;
  const t = useCalendarTexts();
  const format = useDayFormat();
  const [filters, setFilters] = useState(DEFAULT_CALENDAR_FILTERS);
  const [sort, setSort] = useState<CalendarSort>('recommended');
  // One value for all three sheets, so two of them can't be open together. Filters and sort are
  // mounted afresh each time, while the search stays mounted and is only hidden.
  const [sheet, setSheet] = useState<CalendarSheet | null>(null);
  // Kept apart from sheet, because open closes the sheet and sets the event in one go.
  const [event, setEvent] = useState<CalendarItem | null>(null);
  const [isMonthOpen, setIsMonthOpen] = useState(false);
  const [page, setPage] = useState({ key: '', count: ONGOING_PAGE });
  // False without an error. Otherwise the text depends on whether any items are left to show, and
  // it serves both the live news and the banner.
  const failure = hasError && t(items.length > 0 ? 'partialError' : 'unavailable');
  useLiveNews(failure);

  const month = getCalendarMonth(selected);
  const maxDate = calendarHorizon(today);
  const { rankings, isLoading: awaitsOrder } = useNativeCalendarRankings(month.from, month.to);
  // Filtered but not limited to the selected day: it marks the days in the date card and is
  // searched for the nearest day with entries.
  const marked = applyCalendarFilters(items, filters, hasReminder);
  // Takes the filters as an argument so that the filter sheet can count the results of a choice
  // that has not been applied yet. The scores are undefined as long as the selected day has no
  // ranking.
  const entriesFor = (chosen: CalendarFilters) =>
    calendarItemsOnDate(
      applyCalendarFilters(items, chosen, hasReminder, selected),
      selected,
      rankings[selected]?.scores,
    );
  const entries = sortCalendarItems(entriesFor(filters), sort);
  const { starts, ongoing } = groupCalendarDay(entries, selected);
  // Searched only when the day is empty, and false otherwise. Days after maxDate are left out
  // because their cells can't be pressed, so the button must not lead there either.
  const nearest =
    entries.length === 0 &&
    nearestCalendarDate(
      marked,
      selected,
      month.days.filter((day) => day <= maxDate),
    );

  // Names the list that a row count belongs to. A changed day, sort or filter gives another key,
  // which takes the count back to the first page without an effect.
  const pageKey = `${selected}:${sort}:${JSON.stringify(filters)}`;
  // After two extensions the count is 36. Another sort shows 12 again, and going back to the
  // earlier sort before any further extension brings the 36 back, since page still holds that key.
  const ongoingShown = page.key === pageKey ? page.count : ONGOING_PAGE;
  function showMoreNearTheEnd({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
    // With content 3000 high and a viewport of 800, this turns true from an offset of 1600, as
    // 1600 + 800 reaches 3000 - 600.
    const isNear = contentOffset.y + layoutMeasurement.height >= contentSize.height - NEAR_THE_END;
    // The second test stops the growth: 30 ongoing entries go from 12 to 24 to 36 and then no
    // further. Without it, each scroll event near the end would set state again.
    if (isNear && ongoingShown < ongoing.length)
      setPage({ key: pageKey, count: ongoingShown + ONGOING_PAGE });
  }

  const closeSheet = () => setSheet(null);
  // These keep their identity, so that a day or a row is drawn again only when it changes.
  const select = useStableHandler((day: string) => {
    // Folding the month belongs to choosing a day. The month arrows get the bare onSelect through
    // onMoveTo, so they change the day without passing here.
    setIsMonthOpen(false);
    onSelect(day);
  });
  const open = useStableHandler((item: CalendarItem) => {
    // The row may sit in the search sheet, which has to go before the details or another screen
    // opens.
    closeSheet();
    // Events get their details sheet here, and reach onOpen only through its visit button. Items
    // of other kinds go to onOpen directly.
    if (item.kind === 'event') setEvent(item);
    else onOpen(item);
  });
  // The search would cover the toast that tells why a bell stays off. It keeps its text.
  const onReminder = useStableHandler((item: CalendarItem) => {
    // The row leaves a list of reminders, and the next one moves up.
    if (filters.reminders) changePlace();
    // closeSheet is handed over, not called, so the search stays open unless the caller reports a
    // refusal.
    props.onReminder(item, closeSheet);
  });

  // Shared by both groups of the day and by the search sheet, so a row behaves the same in each.
  // The reminder is looked up here, and the row receives a plain boolean.
  const renderRow = (item: CalendarItem) => (
    <EntryRow
      key={item.id}
      item={item}
      today={today}
      hasReminder={hasReminder(item)}
      onOpen={open}
      onReminder={onReminder}
    />
  );

  // Ends in one of three views: a loading notice, the grouped entries, or an empty notice with
  // ways out. It is called only once contentReady is true.
  function renderDay() {
    // The two cases wait for different things. With entries, the rankings must arrive first, or
    // the rows would change places under the reader. Without entries, the items must have finished
    // loading before the day may be called empty.
    if (entries.length > 0 ? awaitsOrder : loading) {
      return (
        <View
          accessibilityRole="progressbar"
          accessibilityLabel={t('loading')}
          style={[calendarStyles.card, styles.notice]}
        >
          <AppText size="sm" style={calendarStyles.note}>
            {t('loading')}
          </AppText>
        </View>
      );
    }
    if (entries.length > 0) {
      // Entries that start on the day are all drawn, and only the ongoing ones are paged. The
      // count beside the title is the full number: 30 ongoing entries say 30 while 12 rows are
      // shown.
      return (
        <>
          <Group title={t(selected === today ? 'startsToday' : 'startsThisDay')} count={starts.length}>
            {starts.map(renderRow)}
          </Group>
          <Group title={t('ongoing')} count={ongoing.length}>
            {ongoing.slice(0, ongoingShown).map(renderRow)}
          </Group>
        </>
      );
    }
    // After an error the texts speak of a failure, since an empty list then does not prove that
    // the day has no deals.
    return (
      <View style={[calendarStyles.card, styles.notice]}>
        <CalendarDays size={36} color={CALENDAR_ACCENT} />
        <AppText size="lg" style={[calendarStyles.note, calendarStyles.strong]}>
          {t(hasError ? 'unavailable' : 'noDeals')}
        </AppText>
        <AppText size="sm" style={calendarStyles.note}>
          {t(hasError ? 'partialError' : 'emptyHint')}
        </AppText>
        {activeCalendarFilterCount(filters) > 0 && (
          <TextButton
            label={t('clearAll')}
            testID="calendar-clear-filters"
            onPress={() => setFilters(DEFAULT_CALENDAR_FILTERS)}
          />
        )}
        {nearest && (
          <TextButton
            label={t('nearestDay', { date: format(nearest, 'shortDate') })}
            onPress={() => select(nearest)}
          />
        )}
        <TextButton label={t('topDeals')} onPress={props.onTopDeals} />
      </View>
    );
  }

  return (
    <>
      <ScrollView
        testID="consumer-calendar"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => showMoreNearTheEnd(nativeEvent)}
        contentContainerStyle={[styles.sections, { paddingBottom: bottomInset + 28 }]}
      >
        {failure && (
          <View accessibilityLiveRegion="polite" style={styles.error}>
            <AppText size="sm" style={styles.errorText}>
              {failure}
            </AppText>
            <TextButton label={t('retry')} testID="calendar-retry" onPress={props.onRetry} />
          </View>
        )}
        <DateSelector
          month={month}
          items={marked}
          selected={selected}
          today={today}
          maxDate={maxDate}
          isExpanded={isMonthOpen}
          onToggle={() => setIsMonthOpen(!isMonthOpen)}
          onSelect={select}
          onMoveTo={onSelect}
        />
        <View style={styles.day}>
          <DayHeading
            selected={selected}
            today={today}
            sort={sort}
            filters={filters}
            onChangeFilters={setFilters}
            onOpenSheet={setSheet}
          />
          {contentReady && renderDay()}
        </View>
      </ScrollView>
      {sheet === 'filters' && (
        <CalendarFiltersSheet
          value={filters}
          countFor={(chosen) => entriesFor(chosen).length}
          onApply={(chosen) => {
            // Setting the filters changes pageKey as well, so the list starts again from its first
            // page.
            setFilters(chosen);
            closeSheet();
          }}
          onClose={closeSheet}
        />
      )}
      {sheet === 'sort' && (
        <CalendarSortSheet
          value={sort}
          onChange={(chosen) => {
            // There is no separate step to apply a sort, so the first press both sets it and
            // closes the sheet.
            setSort(chosen);
            closeSheet();
          }}
          onClose={closeSheet}
        />
      )}
      <CalendarSearchSheet
        visible={sheet === 'search'}
        items={items}
        loading={loading}
        hasError={hasError}
        renderRow={renderRow}
        onRetry={props.onRetry}
        onClose={closeSheet}
      />
      {event && <ShoppingEventDetails item={event} onClose={() => setEvent(null)} onVisit={onOpen} />}
    </>
  );
}

/**
 * The count comes in separately because the children may be just the first page of the group.
 */
function Group({ title, count, children }: { title: string; count: number; children: ReactNode }) {
  // Leaves out the title along with the empty card, for example on a day when nothing starts.
  if (count === 0) return null;
  return (
    <View style={styles.group}>
      <View style={calendarStyles.row}>
        <AppText accessibilityRole="header" style={calendarStyles.strong}>
          {title}
        </AppText>
        <AppText size="sm" style={calendarStyles.note}>
          {count}
        </AppText>
      </View>
      <RowCard>{children}</RowCard>
    </View>
  );
}

const styles = StyleSheet.create({
  sections: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    gap: 24,
    paddingHorizontal: 16,
    paddingTop: 6,
  },
  error: {
    alignItems: 'flex-start',
    paddingHorizontal: 16,
    paddingTop: 14,
    borderRadius: 18,
    backgroundColor: CALENDAR_ACCENT_TINT,
  },
  errorText: { color: greys.label },
  day: { gap: 16 },
  group: { gap: 10 },
  notice: { alignItems: 'center', gap: 6, padding: 24 },
});
