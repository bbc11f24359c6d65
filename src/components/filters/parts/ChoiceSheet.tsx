import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { useTranslations } from 'use-intl';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/system-alert';

import type { ChoiceSheetProps } from './ChoiceSheetFrame';

const loadFrame = async () => (await import('./ChoiceSheetFrame')).ChoiceSheetFrame;

/** A sheet of choices whose code, gestures and all, is loaded at its first opening: a list starts without it. */
export function ChoiceSheet(props: ChoiceSheetProps) {
  const t = useTranslations('components.home.error');
  const [Frame, setFrame] = useState<ComponentType<ChoiceSheetProps>>();
  const isAwaited = props.sheet.visible && !Frame;

  const giveUp = useEffectEvent((error: unknown) => {
    logger.error({ context: LOG_CONTEXTS.FILTERS }, 'A filter sheet did not load:', error);
    props.sheet.onClose();
    showSystemAlert(t('title'));
  });
  useEffect(() => {
    if (!isAwaited) return;
    loadFrame().then(
      (loaded) => setFrame(() => loaded),
      (error) => giveUp(error),
    );
  }, [isAwaited]);

  return Frame ? <Frame {...props} /> : null;
}
