import { renewRefusedSession } from '@/lib/supabase';
import {
  apiClient,
  createLikedDealsAuthInterceptor,
  createPromoCodeCountsAuthInterceptor,
  createRefusedTokenInterceptor,
  createSearchPrincipalInterceptor,
  createUserIdHeaderInterceptor,
} from '@korvanta/api';

import { readAccessToken, readBackendSession } from './backendSession';
import { getSeenPrincipalHeaders } from './seenPrincipal';

let isInstalled = false;

/** Lets requests for deals tell who asks. Only the first call counts. */
export function installSessionInterceptors(): void {
  if (isInstalled) return;
  isInstalled = true;
  apiClient.registerInterceptors({
    request: [
      createSearchPrincipalInterceptor(getSeenPrincipalHeaders),
      createUserIdHeaderInterceptor(readBackendSession),
      createPromoCodeCountsAuthInterceptor(readAccessToken),
      createLikedDealsAuthInterceptor(readAccessToken),
    ],
    error: [createRefusedTokenInterceptor(renewRefusedSession)],
  });
}
