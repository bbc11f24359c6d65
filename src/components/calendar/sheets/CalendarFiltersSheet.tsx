import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FilterOptionCard } from '@/components/design-system/filters/filter-option-card';
import {
  FilterSheet,
  FilterSheetPills,
  FilterSheetSection,
  FilterSheetToggles,
} from '@/components/design-system/filters/filter-sheet';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { Clock, ShoppingBag, Utensils } from '@/components/design-system/icons';
import {
  CALENDAR_DURATIONS,
  CALENDAR_TYPES,
  type CalendarFilters,
  DEFAULT_CALENDAR_FILTERS,
} from '@korvanta/calendar/selection';

import { CALENDAR_DURATION_LABELS, CALENDAR_TYPE_LABELS, useCalendarTexts } from '../labels';
import { CALENDAR_ACCENT } from '../palette';

interface Props {
  value: CalendarFilters;
  countFor: (filters: CalendarFilters) => number;
  onApply: (filters: CalendarFilters) => void;
  onClose: () => void;
}

const ICONS = { food: Utensils, shopping: ShoppingBag, endingSoon: Clock };

/** Mounted for one opening: it works on a copy of `value`, which only "apply" hands on. */
export function CalendarFiltersSheet({ value, countFor, onApply, onClose }: Props) {
  const t = useCalendarTexts();
  const [pending, setPending] = useState(value);
  const change = (changes: Partial<CalendarFilters>) => setPending({ ...pending, ...changes });
  return (
    <FilterSheet
      visible
      testID="calendar-filters"
      title={t('filtersTitle')}
      closeLabel={t('closeFilters')}
      clearLabel={t('clearAll')}
      applyLabel={t('showResults', { count: countFor(pending) })}
      onClear={() => setPending(DEFAULT_CALENDAR_FILTERS)}
      onApply={() => onApply(pending)}
      onClose={onClose}
    >
      <FilterSheetSection title={t('typeSection')}>
        <View style={styles.types}>
          {CALENDAR_TYPES.map((type) => {
            const Icon = ICONS[type];
            const isChosen = pending.types.includes(type);
            return (
              <FilterOptionCard
                key={type}
                label={t(CALENDAR_TYPE_LABELS[type])}
                leading={<Icon size={24} color={isChosen ? CALENDAR_ACCENT : greys.muted} />}
                selected={isChosen}
                style={styles.type}
                testID={`calendar-filter-type-${type}`}
                onPress={() =>
                  change({
                    types: isChosen
                      ? pending.types.filter((other) => other !== type)
                      : [...pending.types, type],
                  })
                }
              />
            );
          })}
        </View>
      </FilterSheetSection>
      <FilterSheetSection title={t('durationSection')}>
        <FilterSheetPills>
          {CALENDAR_DURATIONS.map((duration) => (
            <FilterPill
              key={duration}
              label={t(CALENDAR_DURATION_LABELS[duration])}
              state={duration === pending.duration ? 'selected' : 'idle'}
              testID={`calendar-filter-duration-${duration}`}
              onPress={() => change({ duration })}
            />
          ))}
        </FilterSheetPills>
      </FilterSheetSection>
      <FilterSheetSection title={t('moreSection')}>
        <FilterSheetToggles
          items={[
            {
              key: 'reminders',
              label: t('remindersFilter'),
              hint: t('remindersHint'),
              value: pending.reminders,
              onChange: (reminders) => change({ reminders }),
            },
          ]}
        />
      </FilterSheetSection>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({ types: { flexDirection: 'row', gap: 8 }, type: { flex: 1 } });
