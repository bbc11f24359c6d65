import { router } from 'expo-router';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { prefetchCalendar } from '@/components/calendar/prefetchCalendar';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { GlassSurface } from '@/components/design-system/GlassSurface';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { BellFillIcon, BellIcon, CalendarIcon, Search, XCircle } from '@/components/design-system/icons';
import {
  SEARCH_BAR_HOME_HEIGHT as HEIGHT,
  SEARCH_BAR_PLACEHOLDER_FONT_SIZE,
} from '@/components/search/SearchBarHome';
import { useAuth } from '@/hooks/useAuth';
import { useNotificationPreferences } from '@/hooks/useNotificationPreferences';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { triggerSelection } from '@/lib/platform/haptics';
import { isOptedIntoAnyDealNews } from '@korvanta/notification-preferences';

import { BLOG_ACCENT } from '../palette';
import { useBlogTracking } from '../useBlogTracking';

interface Props {
  text: string;
  isSearching: boolean;
  onChangeText: (text: string) => void;
}

const ICON = { size: 22, color: greys.ink };

export function NewsControls({ text, isSearching, onChangeText }: Props) {
  const t = useTranslations('components.pages.blog');
  const { track, place } = useBlogTracking();
  const { user } = useAuth();
  const isOptedIn = isOptedIntoAnyDealNews(useNotificationPreferences().preferences);

  function openPreferences() {
    if (!acquireNavigationLock()) return;
    void triggerSelection();
    track('clicked_blog_notify_cta', { source: place().source, opted_in: isOptedIn });
    router.push(
      user ? '/notification-preferences' : { pathname: '/(auth)', params: { next: '/(tabs)/blog' } },
    );
  }

  function openCalendar() {
    if (!acquireNavigationLock()) return;
    void triggerSelection();
    track('clicked_blog_calendar_cta', { source: place().source });
    prefetchCalendar();
    router.push('/blog-calendar');
  }

  return (
    <View style={styles.row}>
      <GlassSurface borderRadius={HEIGHT / 2} style={styles.field} contentStyle={styles.fieldContent}>
        <Search size={19} color={greys.muted} />
        <AppTextInput
          testID="blog-search-input"
          accessibilityLabel={t('search.placeholder')}
          placeholder={t('search.placeholder')}
          value={text}
          onChangeText={onChangeText}
          onSubmitEditing={Keyboard.dismiss}
          returnKeyType="search"
          autoCorrect={false}
          style={styles.input}
        />
        {isSearching && <ActivityIndicator aria-hidden size="small" color={BLOG_ACCENT} />}
        {!isSearching && text !== '' && (
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel={t('search.clear')}
            hitSlop={10}
            onPress={() => onChangeText('')}
          >
            <XCircle size={20} color={greys.muted} />
          </AppPressable>
        )}
      </GlassSurface>
      <IconAction
        size={HEIGHT}
        accessibilityLabel={t('notify.accessibilityLabel')}
        testID="news-notify-button"
        onPress={openPreferences}
      >
        {isOptedIn ? <BellFillIcon {...ICON} color={BLOG_ACCENT} /> : <BellIcon {...ICON} />}
      </IconAction>
      <IconAction
        size={HEIGHT}
        accessibilityLabel={t('calendar.title')}
        testID="news-calendar-button"
        onPress={openCalendar}
      >
        <CalendarIcon {...ICON} />
      </IconAction>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 7, height: HEIGHT },
  field: { flex: 1 },
  fieldContent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14 },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    fontSize: SEARCH_BAR_PLACEHOLDER_FONT_SIZE,
    color: greys.ink,
  },
});
