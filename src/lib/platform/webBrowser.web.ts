import { openedAddress } from './addressBar.web';
import { openUrl } from './openUrl';

const SIGN_IN_WINDOW = 'korvanta-sign-in';
const CLOSED_CHECK_MS = 250;

/** A new tab is the nearest that a browser has. */
export const openInAppBrowser = (url: string): Promise<void> => openUrl(url);

export const openOutside = (url: string): Promise<void> => openUrl(url);

/** Shows the sign-in page in a popup, which hands its link over once it is back at the app's address. */
export function openAuthSession(url: string, returnLink: string): Promise<string | null> {
  const popup = window.open(url, SIGN_IN_WINDOW, 'popup,width=480,height=680');
  if (!popup) return Promise.reject(new Error('The browser held back the sign-in window'));

  return new Promise((resolve) => {
    const finish = (link: string | null) => {
      clearInterval(watch);
      window.removeEventListener('message', receive);
      resolve(link);
    };
    const receive = ({ origin, data }: MessageEvent) => {
      const link: unknown = origin === window.location.origin && data?.[SIGN_IN_WINDOW];
      if (typeof link === 'string' && link.startsWith(returnLink)) finish(link);
    };
    // Waits one more round after the popup has closed: its last message may still be on the way.
    let wasClosed = false;
    const watch = setInterval(() => {
      if (wasClosed) finish(null);
      wasClosed = popup.closed;
    }, CLOSED_CHECK_MS);
    window.addEventListener('message', receive);
  });
}

/** In that popup: hands the link over and closes. True there, where the app must not start. */
export function completeAuthSession(): boolean {
  if (window.name !== SIGN_IN_WINDOW || !window.opener) return false;
  window.opener.postMessage({ [SIGN_IN_WINDOW]: openedAddress }, window.location.origin);
  window.close();
  return true;
}
