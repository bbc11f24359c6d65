import { useEffect, useState } from 'react';

import { usePromptHold } from '@/hooks/usePromptTurn';
import { findRisenBadges, takeRisenBadges, type UnlockScope } from '@/lib/badges/seenTiers';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { waitForPromptTurn } from '@/lib/prompts/promptTurn';
import type { MyBadge } from '@korvanta/user-badges';

const NONE: MyBadge[] = [];

function attempt(check: () => MyBadge[]): MyBadge[] {
  try {
    return check();
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to check badge unlocks:', error);
    return NONE;
  }
}

/** The badges to celebrate now. They count as seen only once it is their turn among the prompts. */
export function useBadgeUnlocks(
  enabled: boolean,
  ownerId: string | undefined,
  badges: MyBadge[] | null,
  scope: UnlockScope,
) {
  const [batch, setBatch] = useState<{ ownerId: string; badges: MyBadge[] }>();
  if (batch && batch.ownerId !== ownerId) setBatch(undefined);
  const isCelebrating = batch !== undefined;
  usePromptHold('sheet', isCelebrating);

  useEffect(() => {
    if (!enabled || !ownerId || !badges || isCelebrating) return;
    if (attempt(() => findRisenBadges(ownerId, badges, scope)).length === 0) return;
    const giveBack = waitForPromptTurn(() => {
      // The other check may have had its turn first.
      const risen = attempt(() => takeRisenBadges(ownerId, badges, scope));
      if (risen.length > 0) setBatch({ ownerId, badges: risen });
      else queueMicrotask(() => giveBack());
    });
    return giveBack;
  }, [enabled, ownerId, badges, scope, isCelebrating]);

  return { newBadges: batch?.badges ?? NONE, clearNewBadges: () => setBatch(undefined) };
}
