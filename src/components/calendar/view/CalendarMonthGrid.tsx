/*
 * Draws a month as rows of seven day cells below a row of weekday names, which are read off the
 * dates of the first week. The days may reach beyond from and to, and those cells are marked as
 * outside the month. Each cell's spoken label counts the items running on that day, while its dot
 * depends on the starts set that passes through with the rest of the choice.
 */
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import type { CalendarMonth } from '@korvanta/calendar/dates';
import type { CalendarItem } from '@korvanta/calendar/items';
import { runsOn } from '@korvanta/calendar/selection';
import { capitalized } from '@korvanta/utils/texts';

import { useCalendarTexts, useDayFormat } from '../labels';
import { DayCell, type DayChoice } from './DayCell';

export function CalendarMonthGrid({
  days,
  from,
  to,
  items,
  ...choice
}: DayChoice & CalendarMonth & { items: CalendarItem[] }) {
  const t = useCalendarTexts();
  const format = useDayFormat();
  // Cuts the days into weeks: 35 days give 5 rows, and row 1 takes indexes 7 to 13. The number of
  // days must be a multiple of seven, because Array.from drops the fraction and a 36th day would
  // not be drawn.
  const weeks = Array.from({ length: days.length / 7 }, (_, week) => days.slice(week * 7, week * 7 + 7));
  return (
    <View>
      <View aria-hidden style={styles.week}>
        {weeks[0]?.map((day) => (
          <AppText key={day} size={11} style={styles.weekday}>
            {capitalized(format(day, 'shortWeekday'))}
          </AppText>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week[0]} style={styles.week}>
          {week.map((day) => (
            <DayCell
              key={day}
              day={day}
              label={t('dateLabel', {
                date: format(day, 'fullDate'),
                count: items.filter((item) => runsOn(item, day)).length,
              })}
              testID={`calendar-day-${day}`}
              isOutside={day < from || day > to}
              {...choice}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: 6, textAlign: 'center', fontWeight: '600', color: greys.muted },
});
