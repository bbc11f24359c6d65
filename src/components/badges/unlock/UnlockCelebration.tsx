import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';

import { LOG_CONTEXTS, logger } from '@/lib/logger';

import type { BadgeUnlockSheetProps } from '../BadgeUnlockSheet';

/** The celebration, whose code loads with the first badge that is won. */
export function UnlockCelebration(props: BadgeUnlockSheetProps) {
  const [Sheet, setSheet] = useState<ComponentType<BadgeUnlockSheetProps>>();
  const isWanted = props.badges.length > 0;
  const giveUp = useEffectEvent((error: unknown) => {
    logger.error({ context: LOG_CONTEXTS.UI }, 'The badge celebration did not load:', error);
    props.onDismissed();
  });
  useEffect(() => {
    if (isWanted) loadSheet().then((loaded) => setSheet(() => loaded), giveUp);
  }, [isWanted]);
  return isWanted && Sheet ? <Sheet {...props} /> : null;
}

const loadSheet = async () => (await import('../BadgeUnlockSheet')).BadgeUnlockSheet;
