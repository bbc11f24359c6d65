import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useLocale, useTranslations } from 'use-intl';

import { postProperties } from '@/components/blog/blogEvents';
import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import {
  cancelBlogReminder,
  getActiveBlogReminderSlugs,
  scheduleBlogReminder,
} from '@/lib/notifications/blogReminders';
import {
  cancelFoodDealReminder,
  getActiveFoodDealReminderHashes,
  scheduleFoodDealReminder,
} from '@/lib/notifications/foodDealReminders';
import { getNotificationPermissionSnapshot } from '@/lib/notifications/permission';
import { askUnaskedShopper } from '@/lib/notifications/pushToken';
import { triggerSelection } from '@/lib/platform/haptics';
import { addNotificationListener } from '@/lib/platform/notifications';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';
import type { BlogPost, FoodCalendarDeal } from '@korvanta/api';
import { formatDate } from '@korvanta/blog/dates';
import type { CalendarItem } from '@korvanta/calendar/items';
import { isRecord } from '@korvanta/utils/isRecord';

const postKey = (slug: unknown) => `post:${slug}`;
const foodKey = (dealHash: unknown) => `food:${dealHash}`;

/** How an entry's reminder is known, set, cancelled and reported. Events have none. */
function reminderOf({ kind, record }: CalendarItem) {
  if (kind === 'event') return null;
  return kind === 'food'
    ? {
        key: foodKey(record.deal_hash),
        schedule: () => scheduleFoodDealReminder(record),
        cancel: () => cancelFoodDealReminder(record.deal_hash),
        ctaTypes: { set: 'food_deal_reminder', cancel: 'cancel_food_deal_reminder' },
        properties: { deal_hash: record.deal_hash },
      }
    : {
        key: postKey(record.slug),
        schedule: () => scheduleBlogReminder(record),
        cancel: () => cancelBlogReminder(record.slug),
        ctaTypes: { set: 'remind_me', cancel: 'cancel_reminder' },
        properties: { page: 'blog_calendar', ...postProperties(record) },
      };
}

async function activeReminders(posts: BlogPost[] = [], deals: FoodCalendarDeal[] = []) {
  const [slugs, hashes] = await Promise.all([
    getActiveBlogReminderSlugs(posts.map(({ slug }) => slug).filter(Boolean)),
    getActiveFoodDealReminderHashes(deals.map((deal) => deal.deal_hash)),
  ]);
  return [...slugs.map(postKey), ...hashes.map(foodKey)];
}

export function useCalendarReminders(posts: BlogPost[] | undefined, deals: FoodCalendarDeal[] | undefined) {
  const t = useTranslations('components.pages.blog');
  const locale = useLocale();
  const { track } = useAnalytics();
  const [keys, setKeys] = useState<string[]>([]);
  const changing = useRef(new Set<string>());

  // Also on the way back from an article, whose own bell may have been pressed.
  useFocusEffect(
    useCallback(() => {
      let isCurrent = true;
      void activeReminders(posts, deals).then((active) => isCurrent && setKeys(active));
      return () => {
        isCurrent = false;
      };
    }, [posts, deals]),
  );

  useEffect(() => {
    const arrivals = addNotificationListener(({ request: { content } }) => {
      const { type, slug, dealHash } = isRecord(content.data) ? content.data : {};
      const rung =
        type === 'blog_reminder' ? postKey(slug) : type === 'food_deal_reminder' && foodKey(dealHash);
      if (rung) setKeys((held) => held.filter((key) => key !== rung));
    });
    return () => arrivals.remove();
  }, []);

  async function change(
    item: CalendarItem,
    { key, ...reminder }: NonNullable<ReturnType<typeof reminderOf>>,
    onRefused: () => void,
  ) {
    const wasSet = keys.includes(key);
    if (!wasSet) await askUnaskedShopper(getNativeMarketplaceId());
    if (wasSet) await reminder.cancel();
    else if (!(await reminder.schedule())) {
      const permission = await getNotificationPermissionSnapshot();
      const lacksPermission = permission !== null && permission.rawStatus !== 'granted';
      showToast(t(lacksPermission ? 'enableNotifications' : 'reminderFailed'), { tone: 'error' });
      onRefused();
      return;
    }
    setKeys((held) => (wasSet ? held.filter((other) => other !== key) : [...held, key]));
    showToast(
      wasSet ? t('reminderCancelled') : t('reminderSet', { date: formatDate(item.start, 'short', locale) }),
    );
    const cta_type = reminder.ctaTypes[wasSet ? 'cancel' : 'set'];
    track('clicked_blog_cta', { cta_type, ...reminder.properties, source: 'blog_calendar' });
  }

  function toggleReminder(item: CalendarItem, onRefused: () => void) {
    const reminder = reminderOf(item);
    if (!reminder || changing.current.has(reminder.key)) return;
    void triggerSelection();
    changing.current.add(reminder.key);
    void change(item, reminder, onRefused).finally(() => changing.current.delete(reminder.key));
  }

  return { hasReminder: (item: CalendarItem) => keys.includes(reminderOf(item)?.key ?? ''), toggleReminder };
}
