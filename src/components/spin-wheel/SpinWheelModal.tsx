import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { X } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useSpinReviewPrompt } from '@/components/reviews/useSpinReviewPrompt';
import { useGiveawayConfig } from '@/stores/app-config-store';

import { DailySpinWheel, type DailySpinWheelProps } from './DailySpinWheel';

interface SpinWheelModalProps extends Omit<DailySpinWheelProps, 'onNavigateAway'> {
  visible: boolean;
  onClose: () => void;
  /** The sheet has gone. */
  onClosed?: () => void;
}

/** The wheel in its sheet, which no stray tap or drag closes. Each opening brings a new wheel. */
export function SpinWheelModal({
  visible,
  onClose,
  onClosed,
  onCelebrationContinue,
  ...wheel
}: SpinWheelModalProps) {
  const t = useTranslations('components.top.spinWheelModal');
  const insets = useSafeAreaInsets();

  function handOver(entries: number) {
    onClose();
    onCelebrationContinue?.(entries);
  }

  return (
    <AppBottomSheet
      visible={visible}
      onClose={onClose}
      onClosed={onClosed}
      dismissible={false}
      givesWay
      enableContentPanningGesture={false}
      handleComponent={null}
    >
      <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom: 24 + insets.bottom }]}>
        <View style={styles.header}>
          <AppText accessibilityRole="header" size="xl" style={styles.title}>
            {t('finishedTopPicks')}
          </AppText>
          <AppText size="sm" style={styles.subtitle}>
            {t('spinAndBrowse')}
          </AppText>
        </View>
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={t('close')}
          hitSlop={11}
          onPress={() => onClose()}
          style={styles.close}
          testID="spin-wheel-close"
        >
          <X size={22} color={greys.faint} />
        </AppPressable>
        <Prize />
        {onCelebrationContinue ? (
          <DailySpinWheel {...wheel} onNavigateAway={onClose} onCelebrationContinue={handOver} />
        ) : (
          <WheelWithPrompts {...wheel} onNavigateAway={onClose} />
        )}
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

/** Where no host takes over after a spin, the sheet stays and asks by itself. */
function WheelWithPrompts({ bonusSpinAvailable, onBonusSpinConsumed, ...wheel }: DailySpinWheelProps) {
  const [hasBonus, setHasBonus] = useState(false);
  const followUp = useSpinReviewPrompt({ isOverWheel: true, onBonusSpinGranted: () => setHasBonus(true) });

  function consumeBonus() {
    setHasBonus(false);
    onBonusSpinConsumed?.();
  }

  return (
    <>
      <DailySpinWheel
        {...wheel}
        bonusSpinAvailable={bonusSpinAvailable || hasBonus}
        onBonusSpinConsumed={consumeBonus}
        onCelebrationContinue={(entries) => followUp.maybeShowReviewPrompt({ won: entries > 0 })}
      />
      {followUp.prompts}
    </>
  );
}

function Prize() {
  const t = useTranslations('components.top.spinWheelModal');
  const { imageUrl, prizeName } = useGiveawayConfig();
  const { width, height } = useWindowDimensions();
  // On a tablet held sideways, the wheel and its button need the height.
  const maxWidth = width > height ? 240 : 440;
  const onPicture = !!imageUrl && styles.onPicture;
  const name = !!prizeName && (
    <View style={imageUrl ? styles.band : styles.header}>
      <AppText size={10} style={[styles.caption, onPicture]}>
        {t('spinningForPrize')}
      </AppText>
      <AppText size="base" numberOfLines={1} style={[styles.prizeName, onPicture]}>
        {prizeName}
      </AppText>
    </View>
  );
  if (!imageUrl) return name;
  return (
    <View style={[styles.picture, { maxWidth }]}>
      <CachedImage source={imageUrl} contentFit="cover" transition={200} style={StyleSheet.absoluteFill} />
      {name}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20, paddingTop: 20 },
  close: { position: 'absolute', top: 20, right: 18 },
  header: { alignItems: 'center', gap: 2, paddingHorizontal: 24 },
  title: { textAlign: 'center', color: greys.title },
  subtitle: { textAlign: 'center', color: greys.muted },
  picture: {
    width: '100%',
    aspectRatio: 16 / 9,
    alignSelf: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderRadius: 14,
  },
  band: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: 'rgba(0,0,0,0.55)' },
  caption: { fontWeight: '600', letterSpacing: 0.8, textTransform: 'uppercase', color: greys.muted },
  prizeName: { fontWeight: '700', color: greys.ink },
  onPicture: { color: '#FFFFFF' },
});
