import { BlurView } from 'expo-blur';
import { useRef } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type Svg from 'react-native-svg';
import { useLocale, useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { IOSShareIcon, X } from '@/components/design-system/icons';
import { backdropBlur, LIGHT_BLUR_TINT } from '@/components/design-system/popup/backdropBlur';
import { tints } from '@/components/design-system/tints';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import type { UserSavingsResponse } from '@korvanta/api';
import { DEAL_CATEGORY_TRANSLATION_KEYS } from '@korvanta/constants/dealCategories';
import { resolveDealCategoryId } from '@korvanta/utils/deals/dealCategories';

import { SAVINGS_ORANGE } from './receiptParts';
import {
  bestMonthOf,
  biggestSave,
  dealCount,
  monthName,
  monthsOf,
  topCategory,
  wholeAmount,
} from './savingsFigures';
import { useSavingsDate } from './useSavingsDate';
import { CANVAS, EXPORT_SIZE, RECEIPT_FONTS } from './wrapped/receiptCanvas';
import { shareReceipt } from './wrapped/shareReceipt';
import { WrappedConfetti } from './wrapped/WrappedConfetti';
import { type ReceiptRow, WrappedReceiptArtwork } from './wrapped/WrappedReceiptArtwork';
import { WrappedShimmerLabel } from './wrapped/WrappedShimmerLabel';

function useReceiptRows(data: UserSavingsResponse): ReceiptRow[] {
  const t = useTranslations('components.savings');
  const locale = useLocale();
  const best = bestMonthOf(monthsOf(data));
  const categoryName = useTranslations('components.filters.categories');
  const named = topCategory(data);
  // Purchases hold the retailer's English name; in other languages ours stands for it.
  const own = locale === 'en' ? null : resolveDealCategoryId(named);
  const category = own ? categoryName(DEAL_CATEGORY_TRANSLATION_KEYS[own]) : named;
  return [
    { label: t('dealsBought'), value: String(dealCount(data)) },
    { label: t('bestMonth'), value: best ? monthName(best.month, 'long', locale) : t('notYet') },
    { label: t('biggestSave'), value: wholeAmount(biggestSave(data), data, locale) },
    ...(category ? [{ label: t('topCategory'), value: category }] : []),
  ];
}

const BLUR_INTENSITY = 100;
const ACTIONS_HEIGHT = 120;
/** Up to this width the receipt fills the window, even if it then has to be scrolled. */
const WIDEST_PHONE = 440;

interface SavingsWrappedProps {
  data: UserSavingsResponse;
  onClose: () => void;
  /** False for a page of its own: closing goes back, which would take away the screen that was just opened. */
  givesWay?: boolean;
}

/** The receipt of a whole year, over everything for as long as it is mounted. */
export function SavingsWrapped({ data, onClose, givesWay }: SavingsWrappedProps) {
  const t = useTranslations('components.savings');
  const tCommon = useTranslations('common');
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const fittingWidth = ((height - top - bottom - ACTIONS_HEIGHT) * CANVAS.width) / CANVAS.height;
  const receiptWidth = Math.min(width, Math.max(WIDEST_PHONE, fittingWidth));
  const today = useSavingsDate();
  const rows = useReceiptRows(data);
  const receipt = { data, rows, year: data.year ?? today.getUTCFullYear() };
  const exportDrawing = useRef<Svg>(null);
  const { isBusy, run } = useOneAtATime();

  function share() {
    const drawing = exportDrawing.current;
    if (!drawing) return;
    void run(
      () => shareReceipt(drawing, t('shareReceipt')),
      (failure) => {
        logger.error('The receipt was not shared:', failure);
        showSystemAlert(t('shareFailed'));
      },
    );
  }

  return (
    <AppModal visible accessibilityLabel={t('wrapped')} onRequestClose={onClose} givesWay={givesWay}>
      <Animated.View entering={FadeIn} style={[StyleSheet.absoluteFill, backdropBlur(BLUR_INTENSITY)]}>
        <BlurView intensity={BLUR_INTENSITY} tint={LIGHT_BLUR_TINT} style={StyleSheet.absoluteFill} />
        <View style={styles.scrim} />
        <View style={[StyleSheet.absoluteFill, { top }]}>
          <WrappedConfetti width={width} height={height - top} paused={isBusy} />
          <ScrollView
            contentContainerStyle={{ width: receiptWidth, alignSelf: 'center', paddingBottom: bottom + 16 }}
            testID="savings-wrapped"
          >
            <WrappedReceiptArtwork {...receipt} width={receiptWidth} />
            <WrappedShimmerLabel
              label={t('wrapped')}
              fontFamily={RECEIPT_FONTS.bold}
              scale={receiptWidth / CANVAS.width}
              paused={isBusy}
            />
            <View style={styles.actions}>
              <AppPressable
                accessibilityRole="button"
                accessibilityLabel={t('shareReceipt')}
                disabled={isBusy}
                onPress={share}
                style={({ pressed }) => [styles.share, pressed && styles.pressed, isBusy && styles.busy]}
              >
                {isBusy ? <ActivityIndicator color="#FFFFFF" /> : <IOSShareIcon size={20} color="#FFFFFF" />}
                <AppText style={styles.shareLabel}>{t('shareReceipt')}</AppText>
              </AppPressable>
              <AppPressable
                accessibilityRole="button"
                accessibilityLabel={t('savePhotos')}
                disabled={isBusy}
                onPress={share}
                style={styles.save}
              >
                <AppText size="sm" style={styles.saveLabel}>
                  {t('savePhotos')}
                </AppText>
              </AppPressable>
            </View>
          </ScrollView>
        </View>
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={tCommon('close')}
          hitSlop={8}
          onPress={onClose}
          style={[styles.close, { top: Math.max(top, 8) }]}
        >
          <X size={18} color="#FFFFFF" />
        </AppPressable>
        <View aria-hidden collapsable={false} style={styles.offScreen}>
          <WrappedReceiptArtwork {...receipt} width={EXPORT_SIZE.width} forExport svgRef={exportDrawing} />
        </View>
      </Animated.View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.5)' },
  actions: { gap: 8, marginTop: -18, marginHorizontal: 40 },
  share: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 54,
    paddingHorizontal: 16,
    borderRadius: 999,
    borderBottomWidth: 4,
    borderBottomColor: tints.deepOrange,
    backgroundColor: SAVINGS_ORANGE,
  },
  pressed: { borderBottomWidth: 1, transform: [{ translateY: 3 }] },
  busy: { opacity: 0.6 },
  shareLabel: { flexShrink: 1, color: '#FFFFFF', fontWeight: '700' },
  save: { minHeight: 44, justifyContent: 'center' },
  saveLabel: { color: '#FFFFFF', fontWeight: '500', textAlign: 'center' },
  close: {
    position: 'absolute',
    right: 14,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  offScreen: { position: 'absolute', top: 0, left: -2000, ...EXPORT_SIZE, pointerEvents: 'none' },
});
