/*
 * Draws the heading above a day's list: the date with a word for today or tomorrow, buttons for
 * search, sort and filters, and a row of chips for the active filters. It keeps no state of its
 * own. The buttons ask the parent to open a sheet by name, and a chip sends back a complete set of
 * filters with its own part cleared. The filter count ties the badge, the button's spoken label
 * and the chip row together.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { AllFiltersButton } from '@/components/design-system/filters/AllFiltersButton';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ArrowUpDownIcon, Search } from '@/components/design-system/icons';
import { useNewPlace } from '@/hooks/useNewPlace';
import { addCalendarDays } from '@korvanta/calendar/dates';
import {
  activeCalendarFilterCount,
  type CalendarFilters,
  type CalendarSort,
} from '@korvanta/calendar/selection';
import { capitalized } from '@korvanta/utils/texts';

import {
  CALENDAR_DURATION_LABELS,
  CALENDAR_SORT_LABELS,
  CALENDAR_TYPE_LABELS,
  useCalendarTexts,
  useDayFormat,
} from '../labels';
import { CALENDAR_ACCENT, CALENDAR_ACCENT_INK, WHITE } from '../palette';
import { calendarStyles } from './parts';

/**
 * The parent matches each name to a sheet and uses null for none.
 */
export type CalendarSheet = 'search' | 'sort' | 'filters';

interface Props {
  selected: string;
  today: string;
  /**
   * Shown only through the sort button: its spoken label names the order, and its icon takes the
   * accent colour for anything but recommended.
   */
  sort: CalendarSort;
  filters: CalendarFilters;
  /**
   * Receives the full filters, not just the changed part, so the parent can store them as they
   * are.
   */
  onChangeFilters: (filters: CalendarFilters) => void;
  onOpenSheet: (sheet: CalendarSheet) => void;
}

/** The day's name, the ways to narrow its list, and a chip for each filter that is on. */
export function DayHeading({ selected, today, sort, filters, onChangeFilters, onOpenSheet }: Props) {
  const t = useCalendarTexts();
  const dayName = useTranslations('components.pages.blog.calendar');
  const format = useDayFormat();
  // The value doubles as the translation key. Any day other than today and the one after gives
  // null, and the line above the date is then left out.
  const relative = selected === today ? 'today' : selected === addCalendarDays(today, 1) ? 'tomorrow' : null;
  // At zero both the badge and the chip row disappear. The chips are chosen by separate tests on
  // each filter, so a new kind of filter needs its own chip besides being counted.
  const count = activeCalendarFilterCount(filters);
  const { types, duration, reminders } = filters;
  useNewPlace(count);

  // Builds a chip that clears one filter and leaves the others alone, by laying cleared over the
  // current filters. With two types active, pressing the first sends a list holding just the
  // second, with duration and reminders unchanged. The key also ends the test ID, and the type-
  // prefix keeps types apart from the duration and reminders chips.
  const chip = (key: string, label: string, cleared: Partial<CalendarFilters>) => (
    <FilterPill
      key={key}
      label={label}
      state="selected"
      action="clear"
      testID={`calendar-active-filter-${key}`}
      onPress={() => onChangeFilters({ ...filters, ...cleared })}
    />
  );

  return (
    <>
      <View style={calendarStyles.row}>
        <View accessibilityLiveRegion="polite" style={calendarStyles.filling}>
          {relative && (
            <AppText size="xs" style={styles.relative}>
              {dayName(relative)}
            </AppText>
          )}
          <AppText
            accessibilityRole="header"
            testID="calendar-selected-day"
            size="lg"
            style={calendarStyles.strong}
          >
            {capitalized(format(selected, 'fullDate'))}
          </AppText>
        </View>
        <IconAction
          size={40}
          accessibilityLabel={t('searchButton')}
          testID="calendar-open-search"
          onPress={() => onOpenSheet('search')}
        >
          <Search size={18} color={greys.label} />
        </IconAction>
        <IconAction
          size={40}
          accessibilityLabel={`${t('sortButton')}: ${t(CALENDAR_SORT_LABELS[sort])}`}
          testID="calendar-open-sort"
          onPress={() => onOpenSheet('sort')}
        >
          <ArrowUpDownIcon size={18} color={sort === 'recommended' ? greys.label : CALENDAR_ACCENT} />
        </IconAction>
        <View>
          <AllFiltersButton
            accessibilityLabel={t('filtersButton', { count })}
            testID="calendar-open-filters"
            onPress={() => onOpenSheet('filters')}
          />
          {count > 0 && (
            <View aria-hidden style={styles.badge}>
              <AppText size={11} style={styles.count}>
                {count}
              </AppText>
            </View>
          )}
        </View>
      </View>
      {count > 0 && (
        <View testID="calendar-active-filters" style={[calendarStyles.row, styles.chips]}>
          {types.map((type) =>
            chip(`type-${type}`, t(CALENDAR_TYPE_LABELS[type]), {
              types: types.filter((other) => other !== type),
            }),
          )}
          {duration !== 'any' && chip('duration', t(CALENDAR_DURATION_LABELS[duration]), { duration: 'any' })}
          {reminders && chip('reminders', t('remindersFilter'), { reminders: false })}
        </View>
      )}
    </>
  );
}

/**
 * The badge overlaps the corner of the filter button, and pointerEvents none lets a press on it
 * reach the button. It is hidden from screen readers because the button's label already contains
 * the count.
 */
const styles = StyleSheet.create({
  relative: { fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase', color: CALENDAR_ACCENT_INK },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: greys.ink,
    pointerEvents: 'none',
  },
  count: { fontWeight: '700', color: WHITE },
  chips: { flexWrap: 'wrap' },
});
