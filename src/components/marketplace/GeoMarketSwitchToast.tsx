import { useEffect } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useTutorialStore } from '@/components/onboarding/tutorial-store';
import { whenPostHogReady } from '@/lib/analytics/postHogRegistry';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import {
  consumeMarketSwitchNotice,
  flushPendingMarketSwitch,
  switchNativeMarketplace,
} from '@/stores/marketplace-store';

const DURATION_MS = 10_000;

/** Tells the shopper why the app is in another market, with the way back. Draws nothing. */
export function GeoMarketSwitchToast() {
  const t = useTranslations('components.marketplace');
  // Over the tutorial, the notice would lie on the button that leads on.
  const isTutorialOver = useTutorialStore(({ firstRun }) => firstRun === 'over');

  useEffect(() => {
    whenPostHogReady(flushPendingMarketSwitch);
  }, []);

  useEffect(() => {
    if (!isTutorialOver) return;
    const notice = consumeMarketSwitchNotice();
    if (!notice) return;
    const { reason, from, to } = notice;
    const nameOf = (market: string) => t(`regionSwitcher.regions.${market}`);

    const goBack = async () => {
      try {
        await switchNativeMarketplace(from, `${reason}_notice`);
        showSystemAlert(
          t('regionSwitcher.restartTitle'),
          t('regionSwitcher.restartMessage', { region: nameOf(from) }),
        );
      } catch {
        showSystemAlert(t('regionSwitcher.title'), t('regionSwitcher.error'));
      }
    };
    showToast(t(`${reason}SwitchNotice.message`, { region: nameOf(to) }), {
      tone: 'neutral',
      // The foot of a deal's page holds the button to its store.
      placement: 'top',
      duration: DURATION_MS,
      action: {
        label:
          reason === 'geo'
            ? t('geoSwitchNotice.goToUs')
            : t('linkSwitchNotice.switchBack', { region: nameOf(from) }),
        onPress: goBack,
      },
    });
  }, [t, isTutorialOver]);
  return null;
}
