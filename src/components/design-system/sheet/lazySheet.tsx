import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { useTranslations } from 'use-intl';

import { logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/system-alert';

/** A sheet whose code loads when it is first opened. Where that fails it says so, and the next opening tries again. */
export function lazySheet<Props extends { visible: boolean; onClose: () => void }>(
  load: () => Promise<ComponentType<Props>>,
): ComponentType<Props> {
  return function LazySheet(props) {
    const t = useTranslations('components.auth.errors');
    const [Sheet, setSheet] = useState<ComponentType<Props>>();
    const isMissing = props.visible && !Sheet;

    const giveUp = useEffectEvent((error: unknown) => {
      logger.error('A sheet did not load:', error);
      props.onClose();
      showSystemAlert(t('unavailable'));
    });
    useEffect(() => {
      if (isMissing)
        load().then(
          (loaded) => setSheet(() => loaded),
          (error) => giveUp(error),
        );
    }, [isMissing]);

    return Sheet ? <Sheet {...props} /> : null;
  };
}
