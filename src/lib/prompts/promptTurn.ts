import { AppState } from 'react-native';

import { LOG_CONTEXTS, logger } from '@/lib/logger';

/*
 * One prompt at a time. Whatever appears without being asked for takes the turn and gives it back when it is
 * closed; what follows from its answer belongs to the same turn. Who gets none loses nothing: it waits, or asks
 * at its next occasion, and uses up none of its allowance.
 */

/** What keeps prompts away for as long as it lasts. */
export type PromptHold =
  /** The tutorial is due or open. */
  | 'tutorial'
  /** From the press on a deal until its store is open. */
  | 'hand-off'
  /** A link or a notification is being opened. */
  | 'link'
  /** A new account is asked about marketing mails. */
  | 'email-question'
  /** A sheet or dialog is open; those of the kit say so themselves. */
  | 'sheet'
  /** On an iPhone, a page lies over everything else. */
  | 'modal-page'
  /** A spin's turn goes on, through the pauses between the dialogs that follow it. */
  | 'after-spin'
  | 'mandatory-update';

/** Those who wait hear of a free turn only after this pause: one sheet often closes to make way for the next. */
export const PROMPT_PAUSE_MS = 300;

type Reason = PromptHold | 'turn';

const holds = new Set<{ reason: Reason; isShown?: boolean }>();
const waiting = new Set<() => void>();

function hold(reason: Reason): () => void {
  const entry = { reason };
  holds.add(entry);
  return () => {
    if (holds.delete(entry)) waiting.forEach((wake) => wake());
  };
}

/** Under these, the first sheet or dialog is one that nobody has asked for. */
const PROMPTING: Reason[] = ['turn', 'after-spin', 'mandatory-update'];

/** To be called by each sheet and dialog as it appears. Returns whether it has come by itself. */
export function noteArrival(): boolean {
  const prompting = [...holds].find(({ reason, isShown }) => !isShown && PROMPTING.includes(reason));
  if (prompting) prompting.isShown = true;
  return prompting !== undefined;
}

/** Keeps prompts away until the returned function is called. A prompt that is already shown stays. */
export const holdPrompts: (reason: PromptHold) => () => void = hold;

/**
 * Takes the turn if it is free, and returns the function that gives it back; else null. `despite` is for the prompt
 * that is itself the reason of a hold, as the tutorial is while it is due.
 */
export function takePromptTurn(despite?: PromptHold): (() => void) | null {
  const reasons: string[] = [...holds].map(({ reason }) => reason).filter((reason) => reason !== despite);
  const { currentState } = AppState;
  if (currentState === 'background' || currentState === 'inactive') reasons.push(currentState);
  if (reasons.length === 0) return hold('turn');
  logger.debug({ context: LOG_CONTEXTS.POPUPS }, '[Prompts] held back by', reasons.join(', '));
  return null;
}

/**
 * Calls `onTurn` once, with the turn taken: at once if it is free, else when it has become so, the longest waiting
 * first. Call the returned function to stop waiting, or to give the turn back.
 */
export function waitForPromptTurn(onTurn: () => void, despite?: PromptHold): () => void {
  let giveBack = takePromptTurn(despite);
  if (giveBack) {
    onTurn();
    return giveBack;
  }

  let pause: ReturnType<typeof setTimeout> | undefined;
  function wake() {
    clearTimeout(pause);
    pause = setTimeout(() => {
      giveBack = takePromptTurn(despite);
      if (!giveBack) return;
      stopWaiting();
      onTurn();
    }, PROMPT_PAUSE_MS);
  }
  function stopWaiting() {
    clearTimeout(pause);
    if (waiting.delete(wake)) appState.remove();
  }

  const appState = AppState.addEventListener('change', wake);
  waiting.add(wake);
  return () => {
    stopWaiting();
    giveBack?.();
  };
}
