import { dropSessionAnswer, openedAddress } from './addressBar.web';

export const appLink = (path: string): string => window.location.origin + path;

/** A link pasted over the open page loads nothing anew when only its fragment differs. */
export function listenForLinks(receive: (link: string) => void): void {
  receive(openedAddress);
  window.addEventListener('hashchange', ({ newURL }) => receive(newURL));
}

/** While its session is asked about, the link is back in the address, where a page that is loaded again finds it. */
export async function keepLinkWhile(answer: Promise<unknown>, link: string): Promise<void> {
  const { pathname, search, hash } = new URL(link);
  if (window.location.pathname === pathname)
    window.history.replaceState(window.history.state, '', pathname + search + hash);
  await answer;
  dropSessionAnswer();
}

export function subscribeToLinks(listener: () => void): () => void {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
}
