import { routableHref } from '@/lib/navigation/routableHref';

// Importing this takes out of the page's address what the router would stumble over.
const { pathname, search, hash } = window.location;
const href = routableHref(pathname + search);
if (href !== pathname + search) window.history.replaceState(null, '', href + hash);
