import { useTranslations } from 'use-intl';

import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { greys } from '@/components/design-system/greys';
import { AlertCircle, ShoppingBag } from '@/components/design-system/icons';

/** In the place of the slides, with the way back. */
export function FunnelNotice({ kind, onBack }: { kind: 'failed' | 'empty'; onBack: () => void }) {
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
      actionLabel={common('goBack')}
      onAction={onBack}
    />
  );
}
