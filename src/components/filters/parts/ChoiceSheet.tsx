import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { useTranslations } from 'use-intl';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/system-alert';

import type { ChoiceSheetProps } from './ChoiceSheetFrame';

const loadParts = () => import('./choiceSheetParts');

type Parts = Awaited<ReturnType<typeof loadParts>>;
type Props = Omit<ChoiceSheetProps, 'children'> & { children: (parts: Parts) => ReactNode };

/** A sheet of choices whose code, gestures and all, is loaded at its first opening: a list starts without it. */
export function ChoiceSheet({ children, ...props }: Props) {
  const t = useTranslations('components.home.error');
  const [parts, setParts] = useState<Parts>();
  const isAwaited = props.sheet.visible && !parts;

  const giveUp = useEffectEvent((error: unknown) => {
    logger.error({ context: LOG_CONTEXTS.FILTERS }, 'A filter sheet did not load:', error);
    props.sheet.onClose();
    showSystemAlert(t('title'));
  });
  useEffect(() => {
    if (!isAwaited) return;
    loadParts().then(setParts, (error) => giveUp(error));
  }, [isAwaited]);

  return parts ? <parts.ChoiceSheetFrame {...props}>{children(parts)}</parts.ChoiceSheetFrame> : null;
}
