import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { prefetchCalendar } from '@/components/calendar/prefetchCalendar';
import { GlassSearchField } from '@/components/design-system/GlassSearchField';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { BellFillIcon, BellIcon, CalendarIcon } from '@/components/design-system/icons';
import { SEARCH_BAR_HOME_HEIGHT as HEIGHT } from '@/components/search/SearchBarHome';
import { useAuth } from '@/hooks/useAuth';
import { useNotificationPreferences } from '@/hooks/useNotificationPreferences';
import { pushOnce } from '@/lib/navigation/moves';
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
    const { source } = place();
    const signIn = { pathname: '/(auth)', params: { next: '/(tabs)/blog' } } as const;
    if (!pushOnce(user ? '/notification-preferences' : signIn)) return;
    void triggerSelection();
    track('clicked_blog_notify_cta', { source, opted_in: isOptedIn });
  }

  function openCalendar() {
    const { source } = place();
    prefetchCalendar();
    if (!pushOnce('/blog-calendar')) return;
    void triggerSelection();
    track('clicked_blog_calendar_cta', { source });
  }

  return (
    <View style={styles.row}>
      <GlassSearchField
        height={HEIGHT}
        testID="blog-search-input"
        accessibilityLabel={t('search.placeholder')}
        placeholder={t('search.placeholder')}
        value={text}
        onChangeText={onChangeText}
        isSearching={isSearching}
        spinnerColor={BLOG_ACCENT}
        clearLabel={t('search.clear')}
      />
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
});
