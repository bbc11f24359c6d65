import { router } from 'expo-router';
import { useEffect, useRef, useState, type ComponentType } from 'react';
import { View } from 'react-native';

import { useTutorial } from '@/components/onboarding/TutorialProvider';
import { TrustPilotInterstitialCard } from '@/components/trustpilot/TrustPilotInterstitialCard';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';
import { usePromotionalPopupStore } from '@/stores/promotional-popup-store';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { mandatoryPopupFixture, promotionalPopupFixture } from './fixtures';
import { ANALYTICS_SECTION, LOCAL_POPUPS, type Showing } from './localPopups';
import type { PopupId } from './registry';

/** Time for the popup that was open to close. */
const TRIGGER_DELAY_MS = 320;

const IN_FEED_VARIANTS = { 'trustpilot-card': 'single', 'trustpilot-card-large': 'large' } as const;

type OpenedElsewhere = Exclude<PopupId, keyof typeof LOCAL_POPUPS | keyof typeof IN_FEED_VARIANTS>;

/** Opens any popup without its occasion. The caller draws `popup`, and gives `inFeed` a place in its page. */
export function usePopupHost() {
  const { setActivePopup, clearActivePopup } = usePromotionalPopupStore();
  const { openTutorial, closeTutorial } = useTutorial();
  const { presentAuthSheet, dismissAuthSheet } = useAuthSheetStore();
  const [shown, setShown] = useState({ id: '', opening: 0, visible: false });
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pending.current), []);

  const close = () => setShown((last) => ({ ...last, visible: false }));
  const closeShown = () =>
    setShown((last) => (last.opening === shown.opening ? { ...last, visible: false } : last));

  const actions: Record<OpenedElsewhere, () => void> = {
    tutorial: openTutorial,
    promotional: () => setActivePopup(promotionalPopupFixture, false, { skipsTurn: true }),
    'promotional-mandatory': () => setActivePopup(mandatoryPopupFixture, true),
    'auth-login': () => presentAuthSheet('login'),
    'auth-register': () => presentAuthSheet('register'),
    'rate-app': () => router.push('/rate-app'),
    giveaway: () => router.push('/giveaway'),
    'giveaway-code': () => router.push('/giveaway-code'),
    'blog-calendar': () => router.push('/blog-calendar'),
  };

  /** Of two calls in quick succession, only the second opens its popup. */
  function trigger(id: PopupId) {
    close();
    closeTutorial();
    clearActivePopup();
    dismissAuthSheet();
    clearTimeout(pending.current);
    pending.current = setTimeout(() => {
      setShown((last) => ({ id, opening: last.opening + 1, visible: true }));
      ownEntry(actions, id)?.();
    }, TRIGGER_DELAY_MS);
  }

  const popups: Partial<Record<string, ComponentType<Showing>>> = LOCAL_POPUPS;
  const Popup = popups[shown.id];
  const variant = shown.visible && ownEntry(IN_FEED_VARIANTS, shown.id);
  return {
    trigger,
    clearActivePopup,
    popup: Popup && <Popup key={shown.opening} visible={shown.visible} onClose={closeShown} />,
    inFeed: variant && (
      <View key={shown.opening} testID="popup-in-feed" style={variant === 'large' && { height: 420 }}>
        <TrustPilotInterstitialCard section={ANALYTICS_SECTION} variant={variant} onDismiss={closeShown} />
      </View>
    ),
  };
}
