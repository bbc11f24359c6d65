import type { ReactNode } from 'react';

import type { SpinAwardResult } from './spinAwards';

/* What surveys and reviews bring to the wheel. An empty place is absent. */

export interface SurveyBonus {
  /** Whether an answered survey has left a bonus spin open. Never fails. */
  isAvailable(): Promise<boolean>;
  claim(entries: number): Promise<SpinAwardResult>;
  /** Counts a daily spin towards the survey's offer. */
  countSpin(): unknown;
}

export const surveyBonus: SurveyBonus | undefined = undefined;

export interface SpinFollowUp {
  /** Chooses what follows a celebration: the survey's offer, a review, or nothing. */
  maybeShowReviewPrompt(spin: { won: boolean }): unknown;
  prompts: ReactNode;
}

export const useSpinFollowUp: (onBonusSpinGranted: () => void) => SpinFollowUp | undefined = () => undefined;
