import { router } from 'expo-router';
import { useTranslations } from 'use-intl';

import { articleParams } from '@/components/blog/articleRoutes';
import { titledPostProperties } from '@/components/blog/blogEvents';
import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { openContentLink } from '@/lib/navigation/openContentLink';
import { triggerSelection } from '@/lib/platform/haptics';
import type { CalendarItem } from '@korvanta/calendar/items';
import { getFoodDealCalendarRoute } from '@korvanta/calendar/routes';

const source = 'blog_calendar';

/** Opens a calendar entry, whose page leads back to the selected day. */
export function useOpenCalendarItem(selected: string) {
  const t = useTranslations('components.pages.blog.calendar');
  const { track } = useAnalytics();

  return ({ kind, record, href }: CalendarItem) => {
    if (!href || !acquireNavigationLock()) return;
    void triggerSelection();
    if (kind === 'food') {
      track('clicked_deal_card', {
        deal: { deal_hash: record.deal_hash },
        source: 'food_deal_calendar',
        source_path_breakdown: [source, 'food_deal'],
      });
      router.push(getFoodDealCalendarRoute(record.deal_hash, selected));
    } else if (kind === 'event') {
      track('clicked_blog_cta', { cta_type: 'calendar_event', page: source, source });
      openContentLink(href).catch(() => showToast(t('linkError'), { tone: 'error' }));
    } else {
      track('clicked_blog_post', { ...titledPostProperties(record), source });
      const wayBack = { from: source, backBehavior: 'history', calendar_selected_date: selected };
      if (record.video_url) openContentLink(href).catch(() => {});
      else router.push({ pathname: '/calendar-post', params: { ...articleParams(record), ...wayBack } });
    }
  };
}
