import { useEffect, useEffectEvent } from 'react';

import { PromptDialog } from '@/components/design-system/popup/prompt-dialog';
import { useAnalytics } from '@/hooks/useAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { triggerSelection } from '@/lib/platform/haptics';
import { openUrl } from '@/lib/platform/openUrl';
import { TRUSTPILOT_URL } from '@korvanta/constants/product';

import { rememberTrustPilotClick } from './reviewAudience';
import { type DismissMethod, TrustPilotCardContent } from './TrustPilotCardContent';

interface Props {
  visible: boolean;
  onClose: () => void;
  section?: string;
}

/** Asks for a review in a dialog; whoever opens it has decided that this shopper may be asked. */
export function TrustPilotModal({ visible, onClose, section = 'mobile:top50' }: Props) {
  const { track } = useAnalytics();
  const report = (event: string, details?: object) =>
    void track(event, { section, source: 'spin_wheel_modal', ...details });
  const reportShown = useEffectEvent(() => report('trustpilot_shown'));
  useEffect(() => {
    if (visible) reportShown();
  }, [visible]);

  function review() {
    triggerSelection();
    report('trustpilot_clicked');
    rememberTrustPilotClick().then(
      () => {
        onClose();
        openUrl(TRUSTPILOT_URL).catch((error) =>
          logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to open Trustpilot URL', error),
        );
      },
      // The storage has reported it; the dialog stays for another try.
      () => {},
    );
  }

  function dismiss(method: DismissMethod) {
    triggerSelection();
    report('trustpilot_dismissed', { dismiss_method: method });
    onClose();
  }

  return (
    <PromptDialog visible={visible} onRequestClose={() => dismiss('close')}>
      <TrustPilotCardContent onPress={review} onDismiss={dismiss} />
    </PromptDialog>
  );
}
