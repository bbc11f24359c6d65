import { fetch } from 'expo/fetch';

import { setRedirectHttpClient } from '@korvanta/api/redirects/httpClient';

/** Once at start: tracked links are followed with a client that tells where a redirect leads. */
export function installRedirectClient(): void {
  setRedirectHttpClient((url, request) => fetch(url, request));
}
