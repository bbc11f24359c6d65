import { addEventListener, getInitialURL } from 'expo-linking';

/** The link by which a mail or a sign-in page leads back to this path of the app. */
export const appLink = (path: string): string => `korvanta://${path.replace(/^\//, '')}`;

/** Tells the link that started the app and every later one, for as long as the app runs. */
export function listenForLinks(receive: (link: string) => void): void {
  getInitialURL().then(
    (link) => link && receive(link),
    () => undefined,
  );
  addEventListener('url', ({ url }) => receive(url));
}

/** Tells of each link that reaches the running app. Gives the function that ends this. */
export function subscribeToLinks(listener: () => void): () => void {
  const subscription = addEventListener('url', listener);
  return () => subscription.remove();
}
