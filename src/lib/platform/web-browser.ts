import * as WebBrowser from 'expo-web-browser';

/** Shows a page in a browser that lies over the app. Rejects when it cannot be shown. */
export async function openInAppBrowser(url: string): Promise<void> {
  await WebBrowser.openBrowserAsync(url);
}

/** Shows a sign-in page until it leads to `returnLink`. Gives that link in full; null when the shopper left. */
export async function openAuthSession(url: string, returnLink: string): Promise<string | null> {
  const result = await WebBrowser.openAuthSessionAsync(url, returnLink);
  return result.type === 'success' ? result.url : null;
}

/** Whether this start is only the end of a sign-in page, which a phone hands back by itself. */
export const completeAuthSession = (): boolean => false;
