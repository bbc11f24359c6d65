/*
 * Shows one calendar item in a page sheet: picture, category, title, date range, and then a
 * summary and a visit button if the item has them. The item comes in ready from the caller, and
 * the only state kept is which picture failed to load. Closing and visiting are both handed back
 * through callbacks.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { CalendarDays } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { formatCalendarRange } from '@korvanta/calendar/dates';
import { CALENDAR_COLORS, type CalendarItem } from '@korvanta/calendar/items';

import { PAGE_SHEET_BODY, PageSheet } from './PageSheet';
import { calendarStyles } from '../view/parts';

interface Props {
  item: CalendarItem;
  onClose: () => void;
  onVisit: (item: CalendarItem) => void;
}

/**
 * The shopping colours apply to whatever item is passed in, as nothing here looks at the item's
 * kind.
 */
const { background, ink } = CALENDAR_COLORS.shopping;

export function ShoppingEventDetails({ item, onClose, onVisit }: Props) {
  const t = useTranslations('components.pages.blog.calendar.eventDetails');
  const locale = useLocale();
  // Holds the address that failed instead of a flag. The same picture stays replaced by the icon,
  // while an item with another picture gets its own attempt without any reset.
  const [failedImage, setFailedImage] = useState<string>();

  // Dismisses the sheet before handing the item on, so that whatever onVisit opens does not start
  // underneath this modal. The item is still at hand after onClose because this render captured
  // it.
  function visit() {
    onClose();
    onVisit(item);
  }

  return (
    <PageSheet
      title={t('category')}
      closeLabel={t('close')}
      testID="calendar-event-details"
      onClose={onClose}
    >
      <ScrollView contentContainerStyle={PAGE_SHEET_BODY}>
        <View style={styles.band}>
          {item.image && item.image !== failedImage ? (
            <CachedImage
              source={item.image}
              style={styles.picture}
              onError={() => setFailedImage(item.image)}
            />
          ) : (
            <CalendarDays size={48} color={ink} />
          )}
        </View>
        <AppText selectable size="xs" style={styles.category}>
          {t('category')}
        </AppText>
        <AppText selectable accessibilityRole="header" size="2xl" style={calendarStyles.strong}>
          {item.title}
        </AppText>
        <AppText selectable style={styles.text}>
          {formatCalendarRange(item, locale)}
        </AppText>
        {!!item.summary && (
          <>
            <AppText accessibilityRole="header" size="lg" style={calendarStyles.strong}>
              {t('about')}
            </AppText>
            <AppText selectable style={styles.text}>
              {item.summary}
            </AppText>
          </>
        )}
        {!!item.href && <PrimaryAction label={t('visit')} testID="calendar-event-visit" onPress={visit} />}
      </ScrollView>
    </PageSheet>
  );
}

const styles = StyleSheet.create({
  band: {
    minHeight: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: background,
  },
  picture: { width: '100%', height: 220, borderRadius: 20, overflow: 'hidden' },
  category: { marginTop: 8, fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase', color: ink },
  text: { marginBottom: 8, lineHeight: 24, color: greys.body },
});
