import { createStore } from 'zustand';

import { listenForLinks } from '@/lib/platform/appLinks';
import { pause } from '@korvanta/utils/pause';

/** How long the reset screen may take to appear: another shopper's data is cleared first. */
const SHOWN_WITHIN_MS = 10_000;

/** How the last link of a reset mail has fared, for the screen that it opens. */
export const resetLinkStore = createStore<'none' | 'checking' | 'refused'>()(() => 'none');

/** How the sign-in service refuses the link of a mail that was used already, or is too old. */
const SPENT = 'otp_expired';

/** Leads every link that carries a session to the one door for them, whose code loads only then. */
export function listenForSessionLinks(): void {
  listenForLinks(async (link) => {
    // The link of a spent mail carries an error in place of the session.
    if (!/[#?&](access_token|error)=/.test(link)) return;
    const isReset = /^[^?#]*\/reset-password\/?[?#]/.test(link);
    if (isReset) resetLinkStore.setState('checking');
    // One that fails leaves the shopper as they were.
    const result = await import('./sessionLinks')
      .then((door) => door.createSessionFromUrl(link))
      .catch(async (failure: Error) => {
        // The screen for a new password says so itself, and so does the form that waits for Google.
        if (!isReset && failure.message === SPENT) await (await import('./sayLinkIsSpent')).sayLinkIsSpent();
      });
    if (!isReset) return;
    if (result) await pause(SHOWN_WITHIN_MS);
    resetLinkStore.setState(result ? 'none' : 'refused');
  });
}
