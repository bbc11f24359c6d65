import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { changeEmailSubscription } from '@/lib/auth/newsletter';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';

import { useOneAtATime } from './useOneAtATime';

interface Options {
  initialEmailNotifications?: boolean;
  onPreferenceUpdated?: () => unknown;
}

/** The switch for marketing mails. It moves at once, and goes back where the change is refused. */
export function useUserPreferences({ initialEmailNotifications = false, onPreferenceUpdated }: Options) {
  const t = useTranslations('hooks.useUserPreferences');
  const { isBusy, run } = useOneAtATime();
  const [emailNotifications, setEmailNotifications] = useState(initialEmailNotifications);
  const [followed, setFollowed] = useState(initialEmailNotifications);
  if (initialEmailNotifications !== followed) {
    setFollowed(initialEmailNotifications);
    setEmailNotifications(initialEmailNotifications);
  }

  const updateEmailNotifications = (isOn: boolean) =>
    run(
      async () => {
        setEmailNotifications(isOn);
        await changeEmailSubscription(isOn);
        showSystemAlert(t('success.title'), t(isOn ? 'success.emailEnabled' : 'success.emailDisabled'));
        onPreferenceUpdated?.();
      },
      (failure) => {
        logger.error({ context: LOG_CONTEXTS.UI }, 'Error updating email preferences:', failure);
        showSystemAlert(t('errors.title'), t('errors.updateFailed'));
        setEmailNotifications(!isOn);
      },
    );

  return { emailNotifications, isUpdatingEmail: isBusy, updateEmailNotifications };
}
