import { useEffect, useState } from 'react';

import { holdPrompts, type PromptHold, waitForPromptTurn } from '@/lib/prompts/promptTurn';

/** Whether a prompt that wants to appear may do so. It waits for the turn and keeps it for as long as it is wanted. */
export function usePromptTurn(isWanted: boolean, despite?: PromptHold): boolean {
  const [hasTurn, setHasTurn] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    const giveUp = waitForPromptTurn(() => setHasTurn(true), despite);
    return () => {
      giveUp();
      setHasTurn(false);
    };
  }, [isWanted, despite]);
  return isWanted && hasTurn;
}

/** Keeps prompts away while `isHeld`. */
export function usePromptHold(reason: PromptHold, isHeld = true): void {
  useEffect(() => (isHeld ? holdPrompts(reason) : undefined), [reason, isHeld]);
}
