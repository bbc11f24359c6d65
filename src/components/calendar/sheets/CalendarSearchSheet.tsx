import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { Search, XIcon } from '@/components/design-system/icons';
import type { CalendarItem } from '@korvanta/calendar/items';
import { searchCalendarItems } from '@korvanta/calendar/selection';

import { useCalendarTexts } from '../labels';
import { PAGE_SHEET_BODY, PageSheet } from './PageSheet';
import { calendarStyles, RowCard, TextButton } from '../view/parts';

interface Props {
  visible: boolean;
  /** By their first day, as the results are shown. */
  items: CalendarItem[];
  /** As long as some items are still to come, or could not be had, nothing is said to be missing. */
  loading: boolean;
  hasError: boolean;
  renderRow: (item: CalendarItem) => ReactNode;
  onRetry: () => void;
  onClose: () => void;
}

const MOST_RESULTS = 50;

/** Stays mounted, so that the text is still there at the next opening. */
export function CalendarSearchSheet({
  visible,
  items,
  loading,
  hasError,
  renderRow,
  onRetry,
  onClose,
}: Props) {
  const t = useCalendarTexts();
  const [text, setText] = useState('');
  const field = useRef<TextInput>(null);
  const query = text.trim();
  const matches = query ? searchCalendarItems(items, query).slice(0, MOST_RESULTS) : [];
  const hasFailed = query !== '' && !loading && hasError;

  function note() {
    if (!query) return t('searchHint');
    if (loading) return t('loading');
    return hasFailed ? t('unavailable') : t('noSearchResults', { query });
  }

  return (
    <PageSheet
      visible={visible}
      title={t('searchTitle')}
      closeLabel={t('closeSearch')}
      testID="calendar-search"
      onShow={() => field.current?.focus()}
      onClose={onClose}
    >
      <View style={[calendarStyles.card, calendarStyles.row, styles.field]}>
        <Search size={19} color={greys.muted} />
        <AppTextInput
          ref={field}
          testID="calendar-search-input"
          accessibilityLabel={t('searchTitle')}
          placeholder={t('searchPlaceholder')}
          value={text}
          onChangeText={setText}
          returnKeyType="search"
          autoCorrect={false}
          style={styles.input}
        />
        {text !== '' && (
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('clearSearch')}
            hitSlop={12}
            onPress={() => setText('')}
          >
            <XIcon size={18} color={greys.muted} />
          </AppPressable>
        )}
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={PAGE_SHEET_BODY}
      >
        {matches.length > 0 ? (
          <RowCard>{matches.map(renderRow)}</RowCard>
        ) : (
          <View style={styles.note}>
            <AppText size="sm" accessibilityLiveRegion="polite" style={calendarStyles.note}>
              {note()}
            </AppText>
            {hasFailed && <TextButton label={t('retry')} onPress={onRetry} />}
          </View>
        )}
      </ScrollView>
    </PageSheet>
  );
}

const styles = StyleSheet.create({
  field: { height: 46, marginTop: 12, marginHorizontal: 20, paddingHorizontal: 14 },
  note: { alignItems: 'center' },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: 16, color: greys.ink },
});
