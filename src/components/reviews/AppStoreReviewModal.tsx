import { View } from 'react-native';
import { useTranslations } from 'use-intl';

import { KorvantaWordmark } from '@/components/design-system/artwork/KorvantaWordmark';
import { PromptDialogLayout } from '@/components/design-system/popup/prompt-dialog';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { triggerSelection } from '@/lib/platform/haptics';
import { markReviewedOnStore, openAppStoreReview, snoozeAppStoreReview } from '@/lib/reviews/storeReview';

import { StarRow } from './StarRow';
import { useWhenShown } from './useWhenShown';

interface Props {
  visible: boolean;
  onClose: () => void;
  dealContext?: { asin?: string; deal_hash?: string | null };
  source?: string;
}

/** Asks for a review in the store. It closes also if the answer cannot be stored. */
export function AppStoreReviewModal({ visible, onClose, dealContext, source = 'deal_feedback' }: Props) {
  const t = useTranslations('components.profile.appStoreReview');
  const { track } = useAnalytics();
  const { isBusy, run } = useOneAtATime();
  const report = (what: string) =>
    void track(`app_store_review_${what}`, { ...dealContext, platform: platformName, source });
  useWhenShown(visible, () => report('shown'));

  const accept = () =>
    void run(
      async () => {
        triggerSelection();
        report('accepted');
        if (!(await openAppStoreReview())) return;
        onClose();
        await markReviewedOnStore();
      },
      (error) => logger.error('Failed to persist review opt-out after opening the store', error),
    );

  function decline(what: string, remember: () => Promise<void>) {
    if (isBusy) return;
    triggerSelection();
    report(what);
    // The storage reports its own failures.
    remember().catch(() => {});
    onClose();
  }
  const snooze = () => decline('snoozed', snoozeAppStoreReview);

  return (
    <PromptDialogLayout
      visible={visible}
      onRequestClose={snooze}
      onDismiss={snooze}
      dismissAccessibilityLabel={t('notNow')}
      testID="app-store-review"
      headerArt={
        <View style={{ alignItems: 'center', gap: 12 }}>
          <KorvantaWordmark width={150} />
          <StarRow sizes={[28, 28, 28, 28, 28]} />
        </View>
      }
      title={t('title')}
      body={t('body')}
      primaryAction={
        <PrimaryAction
          label={t('yes')}
          size="medium"
          loading={isBusy}
          onPress={accept}
          testID="app-store-review-yes"
        />
      }
      secondaryActions={[
        { label: t('notNow'), onPress: snooze, testID: 'app-store-review-not-now' },
        {
          label: t('alreadyReviewed'),
          onPress: () => decline('already_reviewed', markReviewedOnStore),
          testID: 'app-store-review-already',
        },
      ]}
    />
  );
}
