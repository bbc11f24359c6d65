/*
 * Draws the card for choosing a date, which shows either the swipeable week strip or the month
 * grid with its arrows. The parent holds isExpanded, and this component swaps the content and
 * animates the change. Two shared values drive the motion: openness turns the chevron and fades
 * the new content in, and height follows the measured size of whichever view is inside. Choosing a
 * day goes through onSelect, while the arrows use onMoveTo.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronDown, ChevronLeft, ChevronRight } from '@/components/design-system/icons';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { type CalendarMonth, moveCalendarMonth } from '@korvanta/calendar/dates';
import type { CalendarItem } from '@korvanta/calendar/items';
import { capitalized } from '@korvanta/utils/texts';

import { useDayFormat } from '../labels';
import { CalendarMonthGrid } from './CalendarMonthGrid';
import { CalendarWeekStrip } from './CalendarWeekStrip';
import type { DayChoice } from './DayCell';
import { calendarStyles } from './parts';

interface Props extends Omit<DayChoice, 'starts'> {
  month: CalendarMonth;
  /** The entries that the days are marked for. */
  items: CalendarItem[];
  /**
   * Decides which of the two views is mounted; the other one does not exist meanwhile.
   */
  isExpanded: boolean;
  onToggle: () => void;
  /** Unlike `onSelect`, it leaves the month open. */
  onMoveTo: (day: string) => void;
}

const ICON = { size: 18, color: greys.ink };
const easing = Easing.bezier(0.22, 1, 0.36, 1);

/** The card with the week, which folds open into the month. */
export function DateSelector({ month, items, isExpanded, onToggle, onMoveTo, ...choice }: Props) {
  // onSelect is read here but also stays in choice. The strip gets it through the spread, and the
  // grid overrides it with selectInGrid, which therefore has to come after the spread.
  const { selected, today, maxDate, onSelect } = choice;
  const t = useTranslations('components.pages.blog.calendar');
  const format = useDayFormat();
  // Items that start on the same day collapse into one entry, and each day cell can look itself up
  // without walking the list.
  const starts = new Set(items.map(({ start }) => start));
  // Zero under reduced motion makes every change below immediate. Otherwise opening takes 300 ms
  // and closing 220 ms, for the fade, the chevron and the height alike.
  const duration = useReducedMotion() ? 0 : isExpanded ? 300 : 220;
  // Runs from 0 for the week to 1 for the month.
  const openness = useSharedValue(0);
  // Zero means not measured yet, and the fold then uses automatic height.
  const height = useSharedValue(0);
  const toggle = useRef<View>(null);

  /** The grid goes with the choice, and would take the keyboard's place along. */
  function selectInGrid(day: string) {
    // The toggle lies outside the fold and is mounted in both states, so focus has somewhere to
    // stay. It must move before onSelect, while the pressed cell still exists.
    toggle.current?.focus();
    onSelect(day);
  }

  useEffect(() => {
    // Timing starts from the current value, so a press in the middle of the motion turns it around
    // without a jump.
    openness.set(withTiming(isExpanded ? 1 : 0, { duration, easing }));
  }, [isExpanded, duration, openness]);

  // Half open is 90 degrees, and fully open points the chevron upwards.
  const chevron = useAnimatedStyle(() => ({ transform: [{ rotate: `${openness.get() * 180}deg` }] }));
  // The content is swapped at once, so the opacity always belongs to the view that has just come
  // in. While opening, openness goes from 0 to 1 and the grid fades in with it. While closing it
  // goes from 1 to 0, and the inverted value fades the strip in.
  const fold = useAnimatedStyle(() => ({
    height: height.get() || 'auto',
    opacity: isExpanded ? openness.get() : 1 - openness.get(),
  }));

  return (
    <View style={[calendarStyles.card, styles.card]}>
      <View style={[calendarStyles.row, styles.top]}>
        <AppPressable
          ref={toggle}
          accessibilityRole="button"
          accessibilityLabel={`${format(selected, 'fullDate')}, ${t(isExpanded ? 'hideCalendar' : 'chooseDate')}`}
          accessibilityState={{ expanded: isExpanded }}
          testID="calendar-toggle-month"
          onPress={onToggle}
          style={({ pressed }) => [calendarStyles.row, styles.toggle, pressed && styles.pressed]}
        >
          <AppText size="lg" numberOfLines={1} style={[calendarStyles.strong, styles.month]}>
            {capitalized(format(selected, 'monthYear'))}
          </AppText>
          <Animated.View style={chevron}>
            <ChevronDown {...ICON} />
          </Animated.View>
        </AppPressable>
        {selected !== today && (
          <FilterPill label={t('today')} testID="calendar-today" onPress={() => onSelect(today)} />
        )}
      </View>
      <Animated.View style={[styles.fold, fold]}>
        <View
          onLayout={({ nativeEvent: { layout } }) => {
            // The first measured height is set directly, so the card does not grow on arrival.
            // Later ones are animated, also when a month has more rows than the one before. A
            // height of zero is skipped because it would read as not measured.
            if (layout.height > 0)
              height.set(height.get() ? withTiming(layout.height, { duration, easing }) : layout.height);
          }}
        >
          {isExpanded ? (
            <View testID="calendar-month-picker">
              <View style={[calendarStyles.row, styles.steps]}>
                <IconAction
                  accessibilityLabel={t('previousMonth')}
                  testID="calendar-previous-month"
                  onPress={() => onMoveTo(moveCalendarMonth(selected, -1))}
                >
                  <ChevronLeft {...ICON} />
                </IconAction>
                <IconAction
                  accessibilityLabel={t('nextMonth')}
                  testID="calendar-next-month"
                  disabled={month.to >= maxDate}
                  onPress={() => onMoveTo(moveCalendarMonth(selected, 1))}
                >
                  <ChevronRight {...ICON} />
                </IconAction>
              </View>
              <CalendarMonthGrid
                {...month}
                {...choice}
                items={items}
                starts={starts}
                onSelect={selectInGrid}
              />
            </View>
          ) : (
            <CalendarWeekStrip {...choice} starts={starts} />
          )}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, padding: 10 },
  top: { justifyContent: 'space-between', paddingHorizontal: 6 },
  toggle: { flexShrink: 1, minHeight: 44 },
  month: { flexShrink: 1 },
  pressed: { opacity: 0.6 },
  fold: { overflow: 'hidden' },
  steps: { justifyContent: 'flex-end', padding: 6 },
});
