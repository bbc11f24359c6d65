/*
 * Shows one week of days at a time in a horizontal pager that covers the whole selectable range.
 * Only the weeks around the visible one are rendered, and empty spacers on both sides stand in for
 * the rest, so that week n sits at offset n times width. Selecting a day elsewhere scrolls the
 * strip by a layout effect, whereas a swipe only updates which week counts as visible. The
 * measured width feeds every offset, so a new width also means a new scroll.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { calendarDaysFrom } from '@korvanta/calendar/dates';
import { WEEKS_OF_A_YEAR, weekStripOf } from '@korvanta/calendar/weekStrip';
import { capitalized } from '@korvanta/utils/texts';

import { useDayFormat } from '../labels';
import { DayCell, type DayChoice } from './DayCell';

const WEEKS_NEARBY = 4;

/** Whole weeks to swipe through. Swiping never changes the selected day. */
export function CalendarWeekStrip(choice: DayChoice) {
  const { weeks, selectedWeek, sundayOfWeek } = weekStripOf(choice.selected, choice.today, choice.maxDate);
  const window = useWindowDimensions();
  const reducesMotion = useReducedMotion();
  // A first guess, used until onLayout reports the real width.
  const [width, setWidth] = useState(window.width - 70);
  const [isFirstFrame, setIsFirstFrame] = useState(true);
  const scroller = useRef<ScrollView>(null);
  const isLong = weeks > WEEKS_OF_A_YEAR;

  // A swipe counts until another week is selected, or the strip begins elsewhere.
  const position = `${sundayOfWeek(0)} ${selectedWeek}`;
  // The swiped week is stored with the position it belongs to. Once the position changes, the
  // comparison below fails and the selected week counts again, with no effect needed to reset it.
  const [swiped, setSwiped] = useState({ position, week: selectedWeek });
  const visibleWeek = swiped.position === position ? swiped.week : selectedWeek;

  useEffect(() => {
    const frame = requestAnimationFrame(() => setIsFirstFrame(false));
    return () => cancelAnimationFrame(frame);
  }, []);

  // What the last layout effect scrolled for. It starts out equal to the current values, so the
  // first scroll jumps.
  const shown = useRef({ position, width });
  useLayoutEffect(() => {
    // Glides only for a new position at an unchanged width. After a resize the old offset belongs
    // to another scale, so the strip jumps, as it does for long ranges and reduced motion.
    const glides = shown.current.position !== position && shown.current.width === width;
    shown.current = { position, width };
    scroller.current?.scrollTo({ x: selectedWeek * width, animated: glides && !isLong && !reducesMotion });
  }, [position, selectedWeek, width, isLong, reducesMotion]);

  // The first frame draws just the neighbours to appear quickly. Later, with 200 weeks and week
  // 100 visible, a reach of 4 gives first 96 and end 105: nine weeks between spacers of 96 and 95
  // widths.
  const reach = isFirstFrame ? 1 : isLong ? WEEKS_NEARBY : weeks;
  const first = Math.max(0, visibleWeek - reach);
  const end = Math.min(weeks, visibleWeek + reach + 1);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      testID="calendar-week-strip"
      scrollEventThrottle={50}
      onLayout={({ nativeEvent: { layout } }) => {
        // A width of zero would put every week at offset 0 and break the division in onScroll.
        if (layout.width <= 0) return;
        setWidth(layout.width);
        // A phone scrolls only what has been laid out.
        scroller.current?.scrollTo({ x: selectedWeek * layout.width, animated: false });
      }}
      onContentSizeChange={() => scroller.current?.scrollTo({ x: visibleWeek * width, animated: false })}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // Rounds to the nearest page: at width 300, an offset of 460 is 1.53 and counts as week 2.
        const week = Math.round(contentOffset.x / width);
        // Events measured at another width than the one in state are ignored, since dividing by
        // the wrong width would name the wrong week.
        if (Math.abs(layoutMeasurement.width - width) < 1 && week !== visibleWeek)
          setSwiped({ position, week });
      }}
    >
      <View style={{ width: first * width }} />
      {Array.from({ length: end - first }, (_, index) => first + index).map((week) => (
        <Week
          key={week}
          sunday={sundayOfWeek(week)}
          width={width}
          isOutOfSight={week !== visibleWeek}
          {...choice}
        />
      ))}
      <View style={{ width: (weeks - end) * width }} />
    </ScrollView>
  );
}

/**
 * One page of the strip. Its width is set explicitly because the pager's offsets rely on each week
 * being exactly that wide.
 */
function Week({
  sunday,
  width,
  ...cell
}: DayChoice & { sunday: string; width: number; isOutOfSight: boolean }) {
  const format = useDayFormat();
  return (
    <View style={[styles.week, { width }]}>
      {calendarDaysFrom(sunday, 7).map((day) => (
        <DayCell
          key={day}
          day={day}
          label={format(day, 'fullDate')}
          weekday={capitalized(format(day, 'shortWeekday'))}
          testID={`calendar-strip-${day}`}
          {...cell}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ week: { flexDirection: 'row' } });
