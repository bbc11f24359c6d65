import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { greys } from '@/components/design-system/greys';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { TitleBar } from '@/components/design-system/TitleBar';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';
import { useMyBadges } from '@/hooks/useMyBadges';
import { useUserProfile } from '@/hooks/useUserProfile';
import { goBackOr } from '@/lib/navigation/moves';
import type { MyBadge } from '@korvanta/user-badges';

import { type BadgeHeroOrigin, BadgeHeroOverlay } from './BadgeHeroOverlay';
import { BadgesSheet } from './BadgesSheet';
import { groupBadgesByDifficulty } from './collection/badgeDifficulty';
import { BadgeSection } from './collection/BadgeSection';
import { GameButton } from './GameButton';
import { GAME_COLORS } from './gameColors';

/** The shopper's whole collection. */
export function BadgesScreen() {
  const t = useTranslations('components.profile.badges');
  const { track } = useAnalytics();
  const { badges, loading, loadError, reload } = useMyBadges(useProfileBadgesEnabled());
  const { refresh } = useUserProfile();
  const [opened, setOpened] = useState<{ badge: MyBadge; origin: BadgeHeroOrigin }>();
  const [isPicking, setIsPicking] = useState(false);
  const { earned, locked } = groupBadgesByDifficulty(badges ?? []);

  function open(badge: MyBadge, origin: BadgeHeroOrigin) {
    void track('profile_badge_opened', { badge: badge.id });
    setOpened({ badge, origin });
  }

  function pick() {
    setIsPicking(true);
    // Saved from an old profile, the choice would undo that of another phone.
    void refresh(true);
  }

  return (
    <View style={styles.screen}>
      <SafeAreaView style={styles.page} aria-hidden={opened !== undefined}>
        <TitleBar
          title={t('collection.title')}
          onBack={() => goBackOr('/(tabs)/profile')}
          backLabel={t('cancel')}
        />
        {loading && !badges ? (
          <View style={styles.state}>
            <ActivityIndicator color={GAME_COLORS.primary} />
          </View>
        ) : loadError ? (
          <View style={styles.state}>
            <AlertText size="sm" style={styles.error}>
              {t('loadError')}
            </AlertText>
            <GameButton label={t('retry')} onPress={reload} />
          </View>
        ) : (
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
            <BadgeSection title={t('collection.title')} badges={earned} onSelect={open} />
            <BadgeSection title={t('collection.locked')} badges={locked} onSelect={open} />
          </ScrollView>
        )}
        {!loadError && earned.length > 0 && (
          <View style={styles.footer}>
            <GameButton variant="dark" label={t('collection.editShowcase')} onPress={pick} />
          </View>
        )}
      </SafeAreaView>
      <BadgesSheet
        visible={isPicking}
        onClose={() => setIsPicking(false)}
        badges={badges}
        loading={loading && !badges}
        loadError={loadError}
        onRetry={reload}
      />
      {opened && <BadgeHeroOverlay {...opened} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  page: { flex: 1 },
  state: { flex: 1, justifyContent: 'center', gap: 14, paddingHorizontal: 56 },
  error: { textAlign: 'center', color: GAME_COLORS.muted },
  sections: { paddingHorizontal: 16, paddingBottom: 40 },
  footer: {
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: greys.line,
  },
});
