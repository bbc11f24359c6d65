import { type Href, router } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { safeLinkRoute } from '@/lib/navigation/routableHref';
import { platformName } from '@/lib/platform/device';
import { openOutside } from '@/lib/platform/webBrowser';
import { supabase } from '@/lib/supabase';
import {
  type PopupEvent,
  primaryAddress,
  type PromotionalPopup,
  trackPopupEvent,
} from '@korvanta/popup-logic';

const NAVIGATION_DELAY_MS = 100;

const navigateSoon = (path: string) =>
  setTimeout(() => router.push(safeLinkRoute(path) as Href), NAVIGATION_DELAY_MS);
const openQuietly = (url: string) => openOutside(url).catch(() => {});

/** What the popup's buttons do and report. It takes one answer; a mandatory one any number, and none closes it. */
export function usePopupAnswers(
  popup: PromotionalPopup,
  isMandatory: boolean,
  onDismiss: (id: string) => void,
) {
  const analytics = useAnalytics();
  const [isOpen, setIsOpen] = useState(true);
  const isAnswered = useRef(false);

  function report(
    type: PopupEvent['event_type'],
    details: object,
    method: PopupEvent['dismiss_method'] = null,
  ) {
    void analytics.track(`popup_${type}`, { popup_id: popup.id, popup_title: popup.title, ...details });
    const device_id = analytics.getDistinctId();
    void trackPopupEvent(supabase, popup.id, type, { device_id, dismiss_method: method, platform: 'native' });
  }

  const reportShown = useEffectEvent(() => report('shown', { audience: popup.audience, platform: 'native' }));
  useEffect(() => reportShown(), []);

  function takeAnswer(): boolean {
    if (isAnswered.current) return false;
    isAnswered.current = !isMandatory;
    return true;
  }

  function dismiss(method: 'close_button' | 'backdrop') {
    if (isMandatory || !takeAnswer()) return;
    report('dismissed', { dismiss_method: method }, method);
    onDismiss(popup.id);
    setIsOpen(false);
  }

  async function pressPrimary() {
    if (!takeAnswer()) return;
    const url = primaryAddress(popup, platformName);
    report('cta_clicked', { cta_action: popup.cta_action, cta_url: url });
    if (popup.cta_action === 'navigate' && popup.cta_url) navigateSoon(popup.cta_url);
    if (popup.cta_action === 'external' && url) await openQuietly(url);
    if (!isMandatory) setIsOpen(false);
  }

  async function pressSecondary() {
    if (!takeAnswer()) return;
    const { secondary_cta_action: action, secondary_cta_url: url } = popup;
    report('secondary_cta_clicked', { cta_action: action, cta_url: url });
    if (action === 'external' && url) await openQuietly(url);
    if (isMandatory) return;
    onDismiss(popup.id);
    setIsOpen(false);
    if (action === 'navigate' && url) navigateSoon(url);
  }

  return { isOpen, dismiss, pressPrimary, pressSecondary };
}
