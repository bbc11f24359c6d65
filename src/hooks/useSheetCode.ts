import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslations } from 'use-intl';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';

/**
 * A sheet's code, gestures and all, loaded at its first opening: a list starts without it. If it does not load, the
 * shopper is told, and the next press tries again.
 */
export function useSheetCode<Code extends object>(
  load: () => Promise<Code>,
  sheet: { visible: boolean; onClose: () => void },
): Code | undefined {
  const t = useTranslations('components.home.error');
  const [code, setCode] = useState<Code>();
  const isAwaited = sheet.visible && !code;

  const giveUp = useEffectEvent((error: unknown) => {
    logger.error({ context: LOG_CONTEXTS.UI }, 'A sheet did not load:', error);
    sheet.onClose();
    showSystemAlert(t('title'));
  });
  useEffect(() => {
    if (isAwaited) load().then(setCode, (error) => giveUp(error));
  }, [isAwaited, load]);

  return code;
}
