import { routableHref } from '@/lib/navigation/routableHref';

/** The page's address as it was opened, before anything is taken out of it. */
export const openedAddress = window.location.href;

/** A session's tokens must stay neither in the address bar nor in the browser's history. */
function dropSessionTokens(): void {
  const { pathname, search, hash } = window.location;
  if (hash.includes('access_token=')) window.history.replaceState(null, '', pathname + search);
}
dropSessionTokens();
window.addEventListener('popstate', dropSessionTokens);

// Importing this takes out of the page's address what the router would stumble over.
const { pathname, search, hash } = window.location;
const href = routableHref(pathname + search);
if (href !== pathname + search) window.history.replaceState(null, '', href + hash);
