/*
 * Lists the calendar's sort orders as radio cards in a page sheet. The order of the cards comes
 * from CALENDAR_SORTS, and the card equal to value is marked as selected. A press only reports its
 * sort through onChange: the sheet keeps no state and does not close itself, so the owner of the
 * value also decides when it goes.
 */
import { ScrollView } from 'react-native';

import { ArrowDownWideNarrow, CalendarDays, Clock, Sparkles } from '@/components/design-system/icons';
import { RadioCard } from '@/components/design-system/radio-card';
import { CALENDAR_SORTS, type CalendarSort } from '@korvanta/calendar/selection';

import { CALENDAR_SORT_LABELS, useCalendarTexts } from '../labels';
import { PAGE_SHEET_BODY, PageSheet } from './PageSheet';

interface Props {
  value: CalendarSort;
  onChange: (sort: CalendarSort) => void;
  onClose: () => void;
}

/**
 * Each card looks up its icon here by sort value, so a sort added to CALENDAR_SORTS needs an entry
 * too.
 */
const ICONS = { recommended: Sparkles, endingSoonest: Clock, newest: CalendarDays, az: ArrowDownWideNarrow };

export function CalendarSortSheet({ value, onChange, onClose }: Props) {
  const t = useCalendarTexts();
  return (
    <PageSheet title={t('sortTitle')} closeLabel={t('closeSort')} testID="calendar-sort" onClose={onClose}>
      <ScrollView
        accessibilityRole="radiogroup"
        accessibilityLabel={t('sortTitle')}
        contentContainerStyle={PAGE_SHEET_BODY}
      >
        {CALENDAR_SORTS.map((sort) => (
          <RadioCard
            key={sort}
            layout="row"
            label={t(CALENDAR_SORT_LABELS[sort])}
            icon={ICONS[sort]}
            selected={sort === value}
            testID={`calendar-sort-${sort}`}
            onPress={() => onChange(sort)}
          />
        ))}
      </ScrollView>
    </PageSheet>
  );
}
