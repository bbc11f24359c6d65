import { addEventListener } from 'expo-linking';

import { atNewStart } from '@/lib/newStart';

import { readLaunchLink } from './launchLink';

/** The link by which a mail or a sign-in page leads back to this path of the app. */
export const appLink = (path: string): string => `korvanta://${path.replace(/^\//, '')}`;

/** Tells the link of this start and of every later one in the process, and each that reaches the running app. */
export function listenForLinks(receive: (link: string) => void): void {
  const receiveLaunchLink = () => void readLaunchLink().then((link) => link && receive(link));
  receiveLaunchLink();
  atNewStart(receiveLaunchLink);
  addEventListener('url', ({ url }) => receive(url));
}

/** A browser's page can be loaded again before the session of a link is answered for. */
export const keepLinkWhile = (answer: Promise<unknown>, _link: string): Promise<unknown> => answer;

/** Tells of each link that reaches the running app. Call the returned function to stop. */
export function subscribeToLinks(listener: () => void): () => void {
  const subscription = addEventListener('url', listener);
  return () => subscription.remove();
}
