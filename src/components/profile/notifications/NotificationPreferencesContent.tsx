import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Award, Check, FlameIcon, Tag } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { RadioCard } from '@/components/design-system/radio-card';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useDealNewsCategories } from '@/hooks/useDealNewsCategories';
import {
  useNotificationPreferences,
  type NotificationPreferenceSaveResult,
} from '@/hooks/useNotificationPreferences';
import { askUnaskedShopper } from '@/lib/notifications/pushToken';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';
import { isOptedIntoCategory } from '@korvanta/notification-preferences';

import { CategoryRow, RecommendedBanner } from './newsSwitches';

const PRIORITIES = [
  { priority: 'all', texts: 'all', icon: Tag },
  { priority: 'top_50', texts: 'top50', icon: FlameIcon },
  { priority: 'top_10', texts: 'top10', icon: Award },
] as const;

export function NotificationPreferencesContent() {
  const t = useTranslations('components.profile.notificationPreferences');
  const { track } = useAnalytics();
  const { categories } = useDealNewsCategories();
  const { preferences, loading, updating, error, refetch, updatePreferences, setCategory } =
    useNotificationPreferences();

  // Otherwise "Every deal" would be chosen while nothing can arrive.
  const isShown = !loading && !error;
  useEffect(() => {
    if (isShown) void askUnaskedShopper(getNativeMarketplaceId());
  }, [isShown]);

  const alertRefusal = (result: NotificationPreferenceSaveResult) =>
    result.error && showSystemAlert(t('error'));

  function choosePriority(priority: string) {
    if (priority === preferences.deal_notification_priority) return;
    void track('changed_deal_notification_priority', { priority });
    void updatePreferences({ deal_notification_priority: priority }).then(alertRefusal);
  }

  function switchRecommended(enabled: boolean) {
    void track('toggled_deal_news_recommended', { enabled });
    void updatePreferences({ deal_news_recommended: enabled }).then(alertRefusal);
  }

  function switchStore(slug: string, enabled: boolean) {
    void track('toggled_deal_news_category', { slug, enabled });
    void setCategory(slug, enabled).then(alertRefusal);
  }

  if (loading) {
    return (
      <View accessible role="progressbar" aria-label={t('loading')} style={styles.state}>
        <ActivityIndicator aria-hidden color={tints.orange} />
        <AppText style={[styles.text, styles.centered]}>{t('loading')}</AppText>
      </View>
    );
  }
  if (error) {
    return (
      <View style={styles.state}>
        <AlertText style={[styles.text, styles.centered]}>{t('loadError')}</AlertText>
        <PrimaryAction size="medium" variant="neutral" label={t('retry')} onPress={() => void refetch()} />
      </View>
    );
  }
  return (
    <>
      <AppText size={15} style={styles.text}>
        {t('description')}
      </AppText>

      <Heading title={t('frequencyQuestion')} text={t('dealNotifications.description')} />
      <View accessibilityRole="radiogroup" accessibilityLabel={t('frequencyQuestion')} style={styles.options}>
        {PRIORITIES.map(({ priority, texts, icon }) => (
          <RadioCard
            key={priority}
            layout="row"
            icon={icon}
            label={t(`frequencyOptions.${texts}.label`)}
            description={t(`frequencyOptions.${texts}.description`)}
            selected={priority === preferences.deal_notification_priority}
            disabled={updating}
            onPress={() => choosePriority(priority)}
          />
        ))}
      </View>

      <Heading title={t('dealNewsSection')} text={t('dealNewsDescription')} />
      <RecommendedBanner
        value={preferences.deal_news_recommended}
        disabled={updating}
        onValueChange={switchRecommended}
      />

      <Heading title={t('storesTitle')} text={t('storesDescription')} size="base" />
      <View style={styles.stores}>
        {categories.map((category, index) => (
          <CategoryRow
            key={category.slug}
            category={category}
            divider={index > 0}
            value={isOptedIntoCategory(preferences, category.slug)}
            disabled={updating}
            onValueChange={(enabled) => switchStore(category.slug, enabled)}
          />
        ))}
      </View>

      <View aria-live="polite" style={styles.status}>
        {updating ? (
          <ActivityIndicator aria-hidden size={16} color={greys.muted} />
        ) : (
          <Check size={16} color={greys.muted} />
        )}
        <AppText size="xs" style={styles.statusText}>
          {t(updating ? 'saving' : 'autosave')}
        </AppText>
      </View>
    </>
  );
}

function Heading({ title, text, size = 'xl' }: { title: string; text: string; size?: 'xl' | 'base' }) {
  return (
    <View style={styles.heading}>
      <AppText size={size} accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <AppText size="sm" style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  state: { gap: 16, paddingVertical: 64 },
  centered: { textAlign: 'center' },
  heading: { gap: 4, marginTop: 12 },
  title: { color: greys.title, fontWeight: '700' },
  text: { color: greys.body, lineHeight: 21 },
  options: { gap: 10 },
  stores: {
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: greys.line,
    borderRadius: 24,
    backgroundColor: '#FFFFFF',
  },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 8,
  },
  statusText: { color: greys.muted },
});
