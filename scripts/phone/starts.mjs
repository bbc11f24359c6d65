// Android ends the app's screens and keeps its process: the next start draws the app anew in the script that ran.
import { date, pass, sleep } from './clock.mjs';
import { here } from './engine.mjs';
import { launch } from './launch.mjs';
import { draw, emit } from './phone.mjs';

let root = 1;
const tellState = (state) => emit('appStateDidChange', { app_state: state });

/**
 * Draws the app for a start by its icon, unless it was another: by a `link`, a `tap` on a notification, or the system.
 * The shopper looks at it for a while.
 */
export async function startApp({ origin = 'fresh', link = null, tap, action = null, looksFor = 5000 } = {}) {
  Object.assign(launch, { origin, link, action }, link && { lastLink: link }, tap && { tap });
  draw(root);
  tellState('active');
  await pass(looksFor);
}

/** The shopper leaves by the back key, or changes the size of the system's texts. */
export async function endScreens() {
  tellState('background');
  here.RN$stopSurface(root);
  root += 10;
  await pass(1000);
}

/** The shopper turns to another app. */
export async function leaveFor(milliseconds) {
  tellState('background');
  await pass(1000);
  sleep(milliseconds);
  tellState('active');
  await pass(3000);
}

let taps = 0;
/** A tap on a push that carries this. */
export const tapOn = (data) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: {
    date: date() + ++taps,
    request: {
      identifier: `push-${taps}`,
      trigger: { type: 'push' },
      content: { title: 'A deal', body: 'For today', data },
    },
  },
});
