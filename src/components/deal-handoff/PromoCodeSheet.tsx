import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { Easing, ReduceMotion, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppModal } from '@/components/design-system/AppModal';
import { ClosingArea } from '@/components/design-system/ClosingArea';
import { useModalDismissAction } from '@/components/design-system/useModalDismissAction';
import { type ModalMotion, useModalPresence } from '@/components/design-system/useModalPresence';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { goBackOr } from '@/lib/navigation/moves';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { CodeSheetContent } from './code/CodeSheetContent';
import { DynamicGuideSheet, type DynamicGuideSheetHandle } from './DynamicGuideSheet';

export interface PromoCodeSheetHandle {
  /** For a code that is on the clipboard. Without a countdown the sheet checks the code. */
  present(deal: ProductDeal, code: string, countdownSeconds?: number): void;
  dismiss(): void;
}

interface PromoCodeSheetProps {
  ref: Ref<PromoCodeSheetHandle>;
  /** Opens the deal at its retailer; called once the sheet is gone. */
  onViewOnAmazon?: (deal: ProductDeal) => unknown;
  /** A running countdown was stopped, be it by the store's own button. */
  onCountdownCancel?: () => void;
}

const MOTION: ModalMotion = {
  enter: () =>
    withTiming(1, { duration: 220, easing: Easing.out(Easing.cubic), reduceMotion: ReduceMotion.Never }),
  exit: { duration: 180, easing: Easing.in(Easing.cubic) },
};

const leaveDeal = () => goBackOr('/');

/**
 * Confirms a copied code and counts down to the store. If the shopper leaves in two ways at once, only the first
 * counts.
 */
export function PromoCodeSheet({ ref, onViewOnAmazon, onCountdownCancel }: PromoCodeSheetProps) {
  const t = useTranslations('components.deals.promoCodeSheet');
  const { track } = useAnalytics();
  const insets = useSafeAreaInsets();
  const guide = useRef<DynamicGuideSheetHandle>(null);
  const isDecided = useRef(true);
  const [shown, setShown] = useState<{ deal: ProductDeal; code: string; secondsLeft?: number }>();
  const [visible, setVisible] = useState(false);
  const { mounted, progress } = useModalPresence(visible, useReducedMotion() ? null : MOTION);
  const { queueAction, onDismiss } = useModalDismissAction(mounted);
  const about = { deal: { asin: shown?.deal.asin, deal_hash: shown?.deal.deal_hash } };

  function close(then?: (deal: ProductDeal) => unknown, hasRunOut = false) {
    if (isDecided.current || !shown) return;
    isDecided.current = true;
    setVisible(false);
    queueAction(() => {
      track('copied_code_modal_dismissed', about);
      then?.(shown.deal);
    });
    if (shown.secondsLeft && !hasRunOut) onCountdownCancel?.();
  }

  function openGuide() {
    if (!isDecided.current) track('clicked_view_promo_code_instructions', about);
    close((deal) => guide.current?.present(deal));
  }

  useImperativeHandle(ref, () => ({
    present(deal, code, countdownSeconds = 0) {
      queueAction();
      isDecided.current = false;
      setShown({ deal, code, secondsLeft: countdownSeconds > 0 ? countdownSeconds : undefined });
      setVisible(true);
    },
    dismiss: () => close(),
  }));

  const runOut = useEffectEvent(() => close(onViewOnAmazon, true));
  useEffect(() => {
    const secondsLeft = shown?.secondsLeft;
    if (!visible || !secondsLeft) return;
    const tick = () => (secondsLeft > 1 ? setShown({ ...shown, secondsLeft: secondsLeft - 1 }) : runOut());
    const timer = setTimeout(tick, 1000);
    return () => clearTimeout(timer);
  }, [shown, visible]);

  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const rise = useAnimatedStyle(() => ({ transform: [{ translateY: 36 * (1 - progress.get()) }] }));

  return (
    <>
      <AppModal visible={mounted} onRequestClose={() => close()} onDismiss={onDismiss}>
        <Animated.View style={[styles.layer, { paddingTop: insets.top }, fade]}>
          <Animated.View style={[styles.sheet, rise]} testID="promo-code-sheet">
            <ScrollView
              contentContainerStyle={[styles.inside, { paddingBottom: Math.max(insets.bottom, 20) }]}
            >
              {shown && (
                <CodeSheetContent
                  {...shown}
                  onOpenStore={() => close(onViewOnAmazon)}
                  onOpenGuide={openGuide}
                  onBrowse={() => close(leaveDeal)}
                />
              )}
            </ScrollView>
          </Animated.View>
          <ClosingArea
            accessibilityLabel={t('actions.close')}
            onPress={() => close()}
            testID="promo-code-backdrop"
          />
        </Animated.View>
      </AppModal>
      <DynamicGuideSheet ref={guide} />
    </>
  );
}

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  sheet: {
    zIndex: 1,
    width: '100%',
    maxWidth: 560,
    flexShrink: 1,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: '#FFFFFF',
  },
  inside: { paddingHorizontal: 20, paddingTop: 24 },
});
