import { openedAddress } from './addressBar.web';

export const appLink = (path: string): string => window.location.origin + path;

/** A link pasted over the open page loads nothing anew when only its fragment differs. */
export function listenForLinks(receive: (link: string) => void): void {
  receive(openedAddress);
  window.addEventListener('hashchange', ({ newURL }) => receive(newURL));
}

export function subscribeToLinks(listener: () => void): () => void {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
}
