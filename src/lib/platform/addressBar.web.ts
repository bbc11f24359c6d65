import { routableHref } from '@/lib/navigation/routableHref';

/** The page's address as it was opened, before anything is taken out of it. */
export const openedAddress = window.location.href;

/**
 * A session's tokens must stay neither in the address bar nor in the browser's history. An error in their place is
 * removed as well, so that a reload does not report it again; only the page for a new password keeps it.
 */
export function dropSessionAnswer(): void {
  const { pathname, search, hash } = window.location;
  const isTold = /[#&]error=/.test(hash) && !pathname.startsWith('/reset-password');
  if (isTold || hash.includes('access_token='))
    window.history.replaceState(window.history.state, '', pathname + search);
}
dropSessionAnswer();
window.addEventListener('popstate', dropSessionAnswer);

// Importing this takes out of the page's address what the router would stumble over.
const { pathname, search, hash } = window.location;
const href = routableHref(pathname + search);
if (href !== pathname + search) window.history.replaceState(null, '', href + hash);
