import { useEffect, useEffectEvent, useRef, useState } from 'react';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerSelection } from '@/lib/platform/haptics';
import { openUrl } from '@/lib/platform/openUrl';
import { TRUSTPILOT_URL } from '@korvanta/constants/product';

import { rememberTrustPilotClick, useMayAskForReview } from './reviewAudience';
import {
  type DismissMethod,
  TrustPilotCardContent,
  type TrustPilotCardContentProps,
} from './TrustPilotCardContent';

interface Props extends Pick<TrustPilotCardContentProps, 'variant'> {
  section: string;
  /** A list draws its card anew whenever the shopper scrolls back to it. */
  isFirstShown?: () => boolean;
  /** Called when the card has gone, also when it is not for this shopper. */
  onDismiss?: () => void;
}

/** Asks for a review between the deals. */
export function TrustPilotInterstitialCard({
  section,
  variant = 'single',
  isFirstShown = () => true,
  onDismiss,
}: Props) {
  const analytics = useAnalytics();
  const isReduced = useReducedMotion();
  const [hasLeft, setHasLeft] = useState(false);
  const isVisible = useMayAskForReview() && !hasLeft;
  const isAnswered = useRef(false);
  const progress = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: isReduced ? 0 : (progress.get() - 1) * 8 }],
  }));

  const report = (event: string, details?: object) =>
    analytics.track(event, { section, source: 'interstitial', ...details });
  const tell = useEffectEvent(() => {
    if (!isVisible) onDismiss?.();
    else if (isFirstShown()) report('trustpilot_shown');
  });
  useEffect(() => void tell(), [isVisible, section]);

  function leave() {
    const timing = { duration: isReduced ? 100 : 160, easing: Easing.out(Easing.cubic) };
    progress.set(
      withTiming(0, timing, (finished) => {
        if (finished) scheduleOnRN(setHasLeft, true);
      }),
    );
  }

  function review() {
    if (isAnswered.current) return;
    isAnswered.current = true;
    triggerSelection();
    report('trustpilot_clicked');
    rememberTrustPilotClick().then(
      () => {
        openUrl(TRUSTPILOT_URL).catch(() => {});
        leave();
      },
      // The storage has reported it; the card stays for another try.
      () => (isAnswered.current = false),
    );
  }

  function dismiss(method: DismissMethod) {
    if (isAnswered.current) return;
    isAnswered.current = true;
    triggerSelection();
    report('trustpilot_dismissed', { dismiss_method: method });
    leave();
  }

  if (!isVisible) return null;
  return (
    <Animated.View style={[variant === 'large' && { flex: 1 }, fading]}>
      <TrustPilotCardContent variant={variant} onPress={review} onDismiss={dismiss} />
    </Animated.View>
  );
}
