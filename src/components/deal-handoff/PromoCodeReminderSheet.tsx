import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { RetailerAction } from '@/components/design-system/RetailerAction';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { TextLink } from '@/components/design-system/TextLink';
import { useAnalytics } from '@/hooks/useAnalytics';
import { IMAGE_URLS } from '@korvanta/constants/mediaAddresses';
import { getRetailerName } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { copyPromoCode, dismissCopyFailure } from './copyPromoCode';
import { DynamicGuideSheet, type DynamicGuideSheetHandle } from './DynamicGuideSheet';

export interface PromoCodeReminderSheetHandle {
  present(deal: ProductDeal, code: string): void;
  dismiss(): void;
}

interface PromoCodeReminderSheetProps {
  ref: Ref<PromoCodeReminderSheetHandle>;
  /** The shopper goes on, also where the code could not be copied; called once the sheet is gone. */
  onContinue: (deal: ProductDeal, code: string) => void;
  /** The sheet is gone, whichever way. */
  onClosed?: () => void;
}

const SNAP_POINTS = ['75%'];

/** What most people forget when they enter a code. */
export function PromoCodeReminderSheet({ ref, onContinue, onClosed }: PromoCodeReminderSheetProps) {
  const t = useTranslations('components.deals.promoCodeReminderSheet');
  const { track } = useAnalytics();
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const guide = useRef<DynamicGuideSheetHandle>(null);
  const decision = useRef<'continue' | 'leave' | null>(null);
  const [shown, setShown] = useState<{ deal: ProductDeal; code: string }>();
  const [visible, setVisible] = useState(false);

  function close(way: 'continue' | 'leave') {
    decision.current ??= way;
    dismissCopyFailure();
    setVisible(false);
  }

  useImperativeHandle(ref, () => ({
    present(deal, code) {
      decision.current = null;
      setShown({ deal, code });
      setVisible(true);
      track('promo_code_reminder_sheet_opened', { deal_id: deal.asin });
    },
    dismiss: () => close('leave'),
  }));

  if (!shown) return null;
  const { deal, code } = shown;
  const store = getRetailerName(deal);

  async function copyAndContinue() {
    track('promo_code_reminder_open_amazon_clicked', { deal_id: deal.asin });
    if (!code) close('leave');
    else if (await copyPromoCode(code, deal, () => close('continue'))) close('continue');
  }

  function viewTutorial() {
    track('promo_code_reminder_view_tutorial_clicked', { deal_id: deal.asin });
    guide.current?.present(deal);
  }

  function handleClosed() {
    onClosed?.();
    if (decision.current === 'continue') onContinue(deal, code);
  }

  return (
    <>
      <AppBottomSheet
        visible={visible}
        snapPoints={SNAP_POINTS}
        onClose={() => close('leave')}
        onClosed={handleClosed}
      >
        <BottomSheetScrollView contentContainerStyle={styles.content}>
          <IconAction
            size={38}
            hitSlop={10}
            accessibilityLabel={t('actions.close')}
            onPress={() => close('leave')}
            style={styles.close}
            testID="promo-code-reminder-close"
          >
            <X size={20} color={greys.ink} />
          </IconAction>
          <View style={styles.heading}>
            <AppText size="2xl" accessibilityRole="header" style={styles.title}>
              {t('title')}
            </AppText>
            <AppText style={styles.sentence}>{t('subtitle')}</AppText>
          </View>
          <CachedImage
            source={IMAGE_URLS.promoCode}
            transition={200}
            style={{ height: Math.min(200, height * 0.32) }}
          />
          <View style={styles.divider}>
            <View style={styles.rule} />
            <AppText size="sm" style={[styles.sentence, styles.dividerText]}>
              {t('confused')}
            </AppText>
            <View style={styles.rule} />
          </View>
          <TextLink onPress={viewTutorial} style={styles.link}>
            {t('actions.viewTutorial')}
          </TextLink>
        </BottomSheetScrollView>
        {/* On a small phone the rest scrolls, and the way on stays in view. */}
        <View style={[styles.foot, { paddingBottom: Math.max(insets.bottom, 20) }]}>
          <RetailerAction
            retailerName={store}
            label={t('actions.copyAndOpenStore', { store })}
            onPress={copyAndContinue}
            testID="promo-code-reminder-open-store"
          />
        </View>
      </AppBottomSheet>
      <DynamicGuideSheet ref={guide} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 12, paddingHorizontal: 20 },
  close: { alignSelf: 'flex-end' },
  heading: { gap: 8 },
  title: { textAlign: 'center', color: greys.title },
  sentence: { textAlign: 'center', color: greys.body },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dividerText: { flexShrink: 1 },
  rule: { flexGrow: 1, minWidth: 12, height: 1, backgroundColor: greys.line },
  foot: { paddingTop: 12, paddingHorizontal: 20 },
  link: { alignSelf: 'center', paddingVertical: 8 },
});
