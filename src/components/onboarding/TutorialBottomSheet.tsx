import { useEffect, useEffectEvent, useState } from 'react';

import { usePostHog, usePostHogContext } from '@/lib/analytics/PostHogContext';
import { getNotificationPermissionSnapshot } from '@/lib/notifications/permission';

import { LegacyTutorialBottomSheet } from './legacy/LegacyTutorialBottomSheet';
import { chooseExperiment, type OnboardingExperiment, reportExposure } from './onboardingExperiment';
import { OnboardingExperimentContext } from './OnboardingExperimentContext';
import { RefreshedTutorialBottomSheet } from './refreshed/RefreshedTutorialBottomSheet';
import { endTutorial, useTutorialStore } from './tutorial-store';

interface Opening {
  experiment: OnboardingExperiment;
  notificationsEnabled: boolean;
}

/** One presentation: waits for the flags until `isLate`, then shows the tutorial of their arm, whatever they say later. */
export function TutorialBottomSheet({ isLate }: { isLate: boolean }) {
  const { posthog, featureFlagsReady } = usePostHogContext();
  const isWanted = useTutorialStore(({ phase }) => phase === 'open');
  const [notificationsEnabled, setNotificationsEnabled] = useState<boolean>();
  const [opening, setOpening] = useState<Opening>();

  useEffect(() => {
    void getNotificationPermissionSnapshot().then((snapshot) =>
      setNotificationsEnabled(snapshot?.status === 'enabled'),
    );
  }, []);

  if (!opening && isWanted && notificationsEnabled !== undefined && (featureFlagsReady || isLate)) {
    setOpening({ experiment: chooseExperiment(featureFlagsReady ? posthog : null), notificationsEnabled });
  }

  useEffect(() => {
    // A sheet that never opened was not seen.
    if (!isWanted && !opening) endTutorial();
  }, [isWanted, opening]);

  return opening ? <ChosenTutorial {...opening} /> : null;
}

function ChosenTutorial({ experiment, notificationsEnabled }: Opening) {
  const posthog = usePostHog();
  const expose = useEffectEvent(() => reportExposure(posthog, experiment));
  useEffect(() => expose(), []);

  return (
    <OnboardingExperimentContext value={experiment}>
      {experiment.variant === 'test' ? (
        <RefreshedTutorialBottomSheet
          slides={experiment.slides}
          notificationsEnabled={notificationsEnabled}
        />
      ) : (
        <LegacyTutorialBottomSheet
          rateUsEnabled={experiment.rateUsEnabled}
          notificationsEnabled={notificationsEnabled}
        />
      )}
    </OnboardingExperimentContext>
  );
}
