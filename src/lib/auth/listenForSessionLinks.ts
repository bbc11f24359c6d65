import type { AuthError } from '@supabase/supabase-js';
import { createStore } from 'zustand';

import { listenForLinks } from '@/lib/platform/appLinks';
import { pause } from '@korvanta/utils/pause';

import { readDeviceSession, sessionIdOf } from './deviceSession';

/** How long the reset screen may take to appear: another shopper's data is cleared first. */
const SHOWN_WITHIN_MS = 10_000;
const ASK_AGAIN_MS = 3_000;

/** How the last link of a reset mail has fared, for the screen that it opens. */
export const resetLinkStore = createStore<'none' | 'checking' | 'refused'>()(() => 'none');

/** How the sign-in service refuses the link of a mail that was used already, or is too old. */
const SPENT = 'otp_expired';

/** A busy service answers with 429. */
const isRefusal = ({ status = 0 }: AuthError) => status >= 400 && status < 500 && status !== 429;

/** A sign-out answers whatever is still asked, as if the session in question were over. */
const isCutOff = ({ name }: AuthError) => name === 'AuthSessionMissingError';

async function readSignIn(): Promise<string | undefined> {
  const session = await readDeviceSession().catch(() => null);
  return session ? sessionIdOf(session.access_token) : undefined;
}

/**
 * The link of a mail works only once, so the service is asked about it until it answers, or until somebody signs in
 * otherwise: they are not to be replaced.
 */
async function takeSession(link: string, isMailed: boolean) {
  const signInBefore = await readSignIn();
  async function isOvertaken() {
    const signIn = await readSignIn();
    return signIn !== undefined && signIn !== signInBefore;
  }
  for (let wasCutOff = false; ;) {
    try {
      return await (await import('./sessionLinks')).createSessionFromUrl(link, isOvertaken);
    } catch (error) {
      const failure = error as AuthError;
      const isAnswer = isRefusal(failure) && (wasCutOff || !isCutOff(failure));
      if (!isMailed || isAnswer) throw failure;
      wasCutOff ||= isCutOff(failure);
      await pause(ASK_AGAIN_MS);
      if (await isOvertaken()) return undefined;
    }
  }
}

/** Whether the link of a mail still waits for its answer. */
let isChecking = false;

/** Leads every link that carries a session to the one door for them, whose code loads only then. */
export function listenForSessionLinks(): void {
  listenForLinks(async (link) => {
    // The link of a spent mail carries an error in place of the session.
    const isError = /[#?&]error=/.test(link);
    if (!isError && !/[#?&]access_token=/.test(link)) return;
    // So does that of a mail that is opened again while its first link is checked.
    if (isError && isChecking) return;
    const isMailed = !isError && /[#?&]type=/.test(link);
    const isReset = /^[^?#]*\/reset-password\/?[?#]/.test(link);
    if (isReset) resetLinkStore.setState('checking');
    const taking = takeSession(link, isMailed);
    if (isMailed) {
      isChecking = true;
      import('./linkToasts').then((toasts) => toasts.sayLinkIsChecked(link, taking)).catch(() => {});
    }
    // One that fails leaves the shopper as they were.
    const result = await taking.catch(async (failure: Error) => {
      // The screen for a new password says so itself, and so does the form that waits for Google.
      if (!isReset && (isMailed || failure.message === SPENT))
        await (await import('./linkToasts')).sayLinkIsSpent();
    });
    if (isMailed) isChecking = false;
    if (!isReset) return;
    if (result) await pause(SHOWN_WITHIN_MS);
    resetLinkStore.setState(result ? 'none' : 'refused');
  });
}
