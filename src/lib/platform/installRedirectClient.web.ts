import { setRedirectHttpClient } from '@korvanta/api/redirects/httpClient';

/**
 * A browser never tells where a redirect leads: tracked links are opened as they are. Asking all the same would
 * count the click twice.
 */
export function installRedirectClient(): void {
  setRedirectHttpClient(() => Promise.reject(new Error('A browser cannot follow redirects by hand')));
}
