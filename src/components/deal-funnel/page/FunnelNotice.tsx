import { useTranslations } from 'use-intl';

import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { greys } from '@/components/design-system/greys';
import { AlertCircle, ShoppingBag } from '@/components/design-system/icons';

interface FunnelNoticeProps {
  kind: 'failed' | 'empty';
  onBack: () => void;
  /** Takes the button; the header has a way back too. */
  onRetry?: () => void;
}

/** In the place of the slides, with a way on. */
export function FunnelNotice({ kind, onBack, onRetry }: FunnelNoticeProps) {
  const t = useTranslations('components.deals.dealFunnel');
  const common = useTranslations('common');
  const hasFailed = kind === 'failed';
  return (
    <AppEmptyState
      title={t(hasFailed ? 'loadFailedTitle' : 'noDealsAvailable')}
      description={common(hasFailed ? 'retryDescription' : 'noDealsDescription')}
      visual={
        hasFailed ? <AlertCircle size={42} color="#DC2626" /> : <ShoppingBag size={42} color={greys.body} />
      }
      visualTone={hasFailed ? 'error' : 'neutral'}
      actionLabel={common(onRetry ? 'tryAgain' : 'goBack')}
      onAction={onRetry ?? onBack}
    />
  );
}
