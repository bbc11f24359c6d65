import type { Analytics } from '@/lib/analytics/createAnalytics';
import { logAuthError } from '@/lib/auth/failures';

import {
  ARRIVAL_STEPS,
  FORGET_STEPS,
  IDENTIFY_STEPS,
  SIGN_OUT_STEPS,
  UNNAME_STEPS,
  type Identification,
  type Step,
} from './accountSteps';
import { identifyTraits, isIdentified, markIdentified } from './identifyMarker';

let signingOut: Promise<void> | undefined;
let departures = 0;

async function runStep<Input>(step: Step<Input>, input: Input, failure: string): Promise<void> {
  try {
    await step?.(input);
  } catch (error) {
    logAuthError(failure, error);
  }
}

export function announceArrival(userId: string | null, signal: AbortSignal): void {
  for (const step of ARRIVAL_STEPS) void runStep(step, { userId, signal }, 'Error following the shopper:');
}

/** Tells the services who the shopper is. A run that their departure overtakes stops, and leaves no mark behind. */
export async function identifyShopper(run: Omit<Identification, 'traits' | 'isKnown'>): Promise<void> {
  const { user, posthog, signal } = run;
  const departuresBefore = departures;
  const hasLeft = () => departures !== departuresBefore;
  const isMarked = await isIdentified(user.id);
  if (signal.aborted) return;

  const identification = { ...run, traits: identifyTraits(user), isKnown: isMarked && posthog !== null };
  for (const step of IDENTIFY_STEPS) {
    if (hasLeft()) return;
    await runStep(step, identification, 'Error identifying the shopper:');
  }
  // A newer run for the same shopper found no mark either, and writes it itself.
  if (isMarked || !posthog || signal.aborted || hasLeft()) return;
  await runStep(markIdentified, user.id, 'Error identifying the shopper:');
}

/** Ends the session as the shopper wishes. Never fails; a second call while it runs gets the same promise. */
export function endSession(analytics: Analytics): Promise<void> {
  const runSteps = async () => {
    for (const step of SIGN_OUT_STEPS) await runStep(step, analytics, 'Error signing out:');
    signingOut = undefined;
  };
  return (signingOut ??= runSteps());
}

/**
 * Leaves the next person on this phone nothing of the shopper, whatever has ended their session. `showGuest` is
 * called once nothing goes by their name any more. Never fails.
 */
export async function forgetShopper(analytics: Analytics, showGuest: () => void): Promise<void> {
  departures += 1;
  for (const step of UNNAME_STEPS) await runStep(step, analytics, 'Error forgetting the shopper:');
  showGuest();
  for (const step of FORGET_STEPS) await runStep(step, analytics, 'Error forgetting the shopper:');
}
