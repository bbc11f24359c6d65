import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { BellIcon, BellRing, ChevronRight } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { tints } from '@/components/design-system/tints';
import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useByTheClock } from '@/hooks/useByTheClock';
import { useNewPlace } from '@/hooks/useNewPlace';
import { useNotificationPreferences } from '@/hooks/useNotificationPreferences';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { pushOnce } from '@/lib/navigation/moves';
import { hasBlogReminder, scheduleBlogReminder } from '@/lib/notifications/blogReminders';
import { askUnaskedShopper } from '@/lib/notifications/pushToken';
import { triggerSelection } from '@/lib/platform/haptics';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';
import { useRouterStore } from '@/stores/router-store';
import type { BlogPost } from '@korvanta/api';
import { formatDate, isBlogDealUpcoming } from '@korvanta/blog/dates';
import { KR_ORANGE_GRADIENT } from '@korvanta/constants';

import { postProperties } from '../blogEvents';
import { BLOG_ACCENT, WHITE } from '../palette';
import { notifyVariant } from './notifyVariant';

interface Props {
  source: string;
  post: BlogPost;
  placement?: 'top' | 'bottom';
}

const TEST_ID = 'deal-news-notify-cta';

function signInFor(slug: string) {
  const { pathname } = useRouterStore.getState();
  const next = pathname.startsWith('/article/') ? pathname : `${pathname}?slug=${encodeURIComponent(slug)}`;
  pushOnce({ pathname: '/(auth)', params: { next } });
}

/** Offers a reminder for this article's deal, then the news of all important ones. */
export function DealNewsNotifyCTA({ source, post, placement = 'top' }: Props) {
  const t = useTranslations('components.pages.blog.dealNewsNotifyCTA');
  const locale = useLocale();
  const { track } = useAnalytics();
  const { user } = useAuth();
  const { preferences, loading, updating, updatePreferences } = useNotificationPreferences();
  const [hasReminder, setHasReminder] = useState(() => hasBlogReminder(post.slug));
  const [justOptedIn, setJustOptedIn] = useState(false);
  const isUpcoming = useByTheClock(() => isBlogDealUpcoming(post.deal_live_date));
  const date = formatDate(post.deal_live_date ?? '', 'short', locale);
  // The preferences show a change before it is saved; the banner stays until it is.
  const isOptedIn = preferences.deal_news_recommended && !updating;
  const variant = notifyVariant({
    isLoading: loading,
    justOptedIn,
    isOptedIn,
    isUpcoming,
    hasReminder,
    placement,
  });
  useNewPlace(String(variant));
  const { run } = useOneAtATime();

  const sayFailed = () => showToast(t('error'), { tone: 'error' });

  function press(action: string, deed: () => unknown) {
    void triggerSelection();
    if (!user) return signInFor(post.slug);
    void run(async () => {
      track('clicked_deal_news_notify_cta', { source, action, placement, ...postProperties(post) });
      await askUnaskedShopper(getNativeMarketplaceId());
      await deed();
    }, sayFailed);
  }

  async function remind() {
    if (!(await scheduleBlogReminder(post))) return sayFailed();
    setHasReminder(true);
    showToast(t('remindThisToast', { date }));
  }

  async function optIn() {
    const { error } = await updatePreferences({ deal_news_recommended: true });
    if (error) sayFailed();
    else setJustOptedIn(true);
  }

  if (variant === null) return null;
  if (variant === 'loading')
    return <ActivityIndicator aria-hidden size="small" color={BLOG_ACCENT} style={styles.loading} />;

  if (variant === 'opted' || variant === 'info') {
    const openPreferences = () => pushOnce('/notification-preferences');
    return (
      <Pressable
        accessibilityRole="button"
        testID={TEST_ID}
        onPress={() => press('open_preferences', openPreferences)}
        style={[styles.frame, styles.row]}
      >
        <LinearGradient colors={KR_ORANGE_GRADIENT} style={styles.bell}>
          <BellRing size={20} color={WHITE} />
        </LinearGradient>
        {variant === 'opted' ? (
          <Words title={t('optedInMostTitle')} subtitle={t('managePreferences')} />
        ) : (
          <Words title={t('remindThisDone', { date })} subtitle={t('optedInSubtitle')} />
        )}
        <ChevronRight size={18} color={greys.muted} />
      </Pressable>
    );
  }

  const reminds = variant === 'remind';
  return (
    <Pressable
      accessibilityRole="button"
      testID={TEST_ID}
      disabled={updating}
      onPress={() => (reminds ? press('remind_this_deal', remind) : press('opt_in_recommended', optIn))}
      style={styles.frame}
    >
      <LinearGradient colors={[tints.paleOrange, '#FED7AA']} style={styles.row}>
        <View style={[styles.bell, styles.white]}>
          <BellIcon size={20} color={BLOG_ACCENT} />
        </View>
        {reminds ? (
          <Words title={t('remindThisTitle', { date })} />
        ) : (
          <Words
            title={t(hasReminder && isUpcoming ? 'upsellTitle' : 'optInTitle')}
            subtitle={t('upsellSubtitle')}
          />
        )}
        {updating ? (
          <ActivityIndicator aria-hidden size="small" color={greys.ink} />
        ) : (
          <AppText size="sm" style={styles.pill}>
            {t(reminds ? 'remindThisCta' : 'upsellCta')}
          </AppText>
        )}
      </LinearGradient>
    </Pressable>
  );
}

function Words({ title, subtitle }: { title: string; subtitle?: string }) {
  return (
    <View style={styles.words}>
      <AppText size="sm" style={styles.title}>
        {title}
      </AppText>
      {subtitle && (
        <AppText size="xs" numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { height: 96 },
  frame: {
    marginTop: 20,
    marginHorizontal: 12,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: WHITE,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    padding: 16,
  },
  bell: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  white: { backgroundColor: WHITE },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 170, gap: 2 },
  title: { fontWeight: '700', color: greys.ink },
  subtitle: { color: greys.body },
  pill: {
    paddingHorizontal: 16,
    paddingVertical: 9,
    borderRadius: 19,
    overflow: 'hidden',
    fontWeight: '700',
    color: WHITE,
    backgroundColor: greys.ink,
  },
});
