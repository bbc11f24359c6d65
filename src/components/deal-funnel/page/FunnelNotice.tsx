import { useTranslations } from 'use-intl';

import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { greys } from '@/components/design-system/greys';
import { AlertCircle, ShoppingBag } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { useAppActivity } from '@/hooks/useAppActivity';
import type { useHiddenStores } from '@/hooks/useHiddenStores';

interface FunnelNoticeProps {
  kind: 'failed' | 'empty';
  onBack: () => void;
  /** Takes the button; the header has a way back too. Also called when the network comes back. */
  onRetry?: () => void;
  /** The blocked stores that may be why there is nothing. */
  hiddenStores?: ReturnType<typeof useHiddenStores>;
}

/** In the place of the slides, with a way on. */
export function FunnelNotice({ kind, onBack, onRetry, hiddenStores }: FunnelNoticeProps) {
  const t = useTranslations('components.deals.dealFunnel');
  const common = useTranslations('common');
  const hasFailed = kind === 'failed';
  useAppActivity((event) => {
    if (event.type === 'network' && event.isOnline) onRetry?.();
  });
  return (
    <AppEmptyState
      title={t(hasFailed ? 'loadFailedTitle' : 'noDealsAvailable')}
      description={hiddenStores?.reason ?? common(hasFailed ? 'retryDescription' : 'noDealsDescription')}
      visual={
        hasFailed ? <AlertCircle size={42} color={tints.red} /> : <ShoppingBag size={42} color={greys.body} />
      }
      visualTone={hasFailed ? 'error' : 'neutral'}
      actionLabel={hiddenStores?.wayOn.label ?? common(onRetry ? 'tryAgain' : 'goBack')}
      onAction={hiddenStores?.wayOn.onPress ?? onRetry ?? onBack}
    />
  );
}
