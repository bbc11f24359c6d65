import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { isEarned, MAX_DISPLAY_BADGES as max, type MyBadge } from '@korvanta/user-badges';

import { GameButton } from './GameButton';
import { GAME_COLORS } from './gameColors';
import { BadgeRow } from './picker/BadgeRow';
import { ShowcaseSlots } from './picker/ShowcaseSlots';
import { useDisplayBadgeChoice } from './picker/useDisplayBadgeChoice';

interface Props {
  visible: boolean;
  onClose: () => void;
  badges: MyBadge[] | null;
  loading: boolean;
  loadError: boolean;
  onRetry: () => void;
}

const SNAP_POINTS = ['80%'];

/** Where the shopper chooses the badges of the profile, and their order. */
export function BadgesSheet({ visible, onClose, badges, loading, loadError, onRetry }: Props) {
  const t = useTranslations('components.profile.badges');
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, 16);
  const { selection, isSaving, save, toggle, feature } = useDisplayBadgeChoice(badges, onClose);
  const earned = badges?.filter(isEarned) ?? [];
  const locked = badges?.filter((badge) => !isEarned(badge)) ?? [];
  const isLoaded = !loading && !loadError && badges !== null;
  const isEmpty = isLoaded && earned.length === 0;
  const picks = Array.from({ length: max }, (_, slot) => earned.find(({ id }) => id === selection[slot]));

  return (
    <AppBottomSheet visible={visible} onClose={onClose} snapPoints={SNAP_POINTS}>
      <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        <AppText accessibilityRole="header" size="xl" style={styles.strong}>
          {t('title')}
        </AppText>
        {!isEmpty && (
          <>
            <AppText size="sm" style={styles.quiet}>
              {t('subtitle', { max })}
            </AppText>
            <AppText size="xs" aria-live="polite" style={styles.count}>
              {t('selectedCount', { count: selection.length, max })}
            </AppText>
          </>
        )}
        {loading && <ActivityIndicator color={GAME_COLORS.primary} style={styles.state} />}
        {loadError && !loading && (
          <View style={styles.state}>
            <AppText size="sm" style={[styles.quiet, styles.centered]}>
              {t('loadError')}
            </AppText>
            <PrimaryAction size="compact" label={t('retry')} onPress={() => onRetry()} />
          </View>
        )}
        {isEmpty && (
          <View style={styles.state} testID="badge-picker-empty">
            <AppText size="lg" style={[styles.strong, styles.centered]}>
              {t('picker.emptyTitle')}
            </AppText>
            <AppText size="sm" style={[styles.quiet, styles.centered]}>
              {t('picker.emptyBody', { max })}
            </AppText>
            <GameButton label={t('picker.emptyCta')} onPress={onClose} testID="badge-picker-empty-cta" />
          </View>
        )}
        {isLoaded && !isEmpty && (
          <>
            <ShowcaseSlots picks={picks} onRemove={toggle} />
            {[...earned, ...locked].map((badge) => (
              <BadgeRow
                key={badge.id}
                badge={badge}
                selection={selection}
                onToggle={toggle}
                onFeature={feature}
              />
            ))}
          </>
        )}
      </BottomSheetScrollView>
      {isLoaded && !isEmpty && (
        <View style={[styles.footer, { paddingBottom }]}>
          <GameButton label={t('save')} loading={isSaving} onPress={save} testID="badge-picker-save" />
        </View>
      )}
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: 20 },
  strong: { fontWeight: '700', color: GAME_COLORS.ink },
  quiet: { color: GAME_COLORS.muted },
  count: { fontWeight: '700', color: GAME_COLORS.primaryEdge },
  centered: { textAlign: 'center' },
  state: { gap: 14, paddingVertical: 32 },
  footer: {
    paddingHorizontal: 20,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: greys.line,
  },
});
