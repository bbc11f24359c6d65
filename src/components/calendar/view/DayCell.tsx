/*
 * Draws a single day as a button with an optional weekday, its number in a circle, and a dot if
 * something starts on it. The week strip and the month grid share it, and it derives its whole
 * look from comparing its day with selected, today and maxDate. It holds no state, and a press
 * passes the day to onSelect.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';

import { CALENDAR_ACCENT, CALENDAR_ACCENT_INK, CALENDAR_ACCENT_TINT, WHITE } from '../palette';

/** What the week strip and the month grid are both given. */
export interface DayChoice {
  /**
   * Days are compared as text, so they need a fixed format with leading zeros, year first. The
   * cell reads its number from the last two characters: a day ending in 09 shows 9.
   */
  selected: string;
  today: string;
  /**
   * The last day that can still be pressed; the cells after it are disabled.
   */
  maxDate: string;
  /** The days on which something begins. */
  starts: ReadonlySet<string>;
  onSelect: (day: string) => void;
}

interface Props extends DayChoice {
  day: string;
  label: string;
  testID: string;
  /** Written above the number. */
  weekday?: string;
  /**
   * Belongs to a neighbouring month and only fills up the grid's row. It is muted but can still be
   * pressed.
   */
  isOutside?: boolean;
  /** The Tab key passes it by. */
  isOutOfSight?: boolean;
}

export function DayCell({
  day,
  label,
  testID,
  weekday,
  isOutside,
  isOutOfSight,
  selected,
  today,
  maxDate,
  starts,
  onSelect,
}: Props) {
  const t = useTranslations('components.pages.blog.calendar');
  const isToday = day === today;
  const isSelected = day === selected;
  const disabled = day > maxDate;
  // Concerns looks only: past days stay selectable, as just maxDate disables a cell.
  const isMuted = day < today || isOutside;
  // The first match wins, so the order matters. A selected day is white even if it is today,
  // because it sits on the filled circle. Today keeps its accent even as an outside day, and a
  // disabled day is faint before it could be muted.
  const color = isSelected
    ? WHITE
    : isToday
      ? CALENDAR_ACCENT_INK
      : disabled
        ? greys.faint
        : isMuted
          ? greys.muted
          : greys.ink;
  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={isToday ? t('today') : undefined}
      accessibilityState={{ selected: isSelected, disabled }}
      disabled={disabled}
      tabIndex={isOutOfSight || disabled ? -1 : 0}
      testID={testID}
      onPress={() => onSelect(day)}
      style={styles.cell}
    >
      {weekday && (
        <AppText
          size={11}
          numberOfLines={1}
          style={[styles.weekday, isToday && styles.accent, disabled && styles.faint]}
        >
          {isToday ? t('today') : weekday}
        </AppText>
      )}
      <View style={[styles.circle, isToday && styles.today, isSelected && styles.selected]}>
        <AppText size={15} style={{ color, fontWeight: isMuted && !isSelected ? '400' : '700' }}>
          {Number(day.slice(-2))}
        </AppText>
      </View>
      <View style={[styles.dot, starts.has(day) && styles.selected]} />
    </AppPressable>
  );
}

/**
 * The selected style serves the circle and the dot alike, so it sets nothing but a background. In
 * the circle it comes after today and covers its tint. The dot keeps its space without a colour,
 * so cells with and without one line up.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', gap: 3, paddingVertical: 2 },
  weekday: { fontWeight: '600', color: greys.muted },
  accent: { color: CALENDAR_ACCENT_INK },
  faint: { color: greys.faint },
  circle: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  today: { backgroundColor: CALENDAR_ACCENT_TINT },
  selected: { backgroundColor: CALENDAR_ACCENT },
  dot: { width: 5, height: 5, borderRadius: 3 },
});
