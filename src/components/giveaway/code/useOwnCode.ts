import { useEffect, useState } from 'react';

import { useUserProfile } from '@/hooks/useUserProfile';
import { completesWithin } from '@/lib/completesWithin';

/** A silent service counts as a failure. The code still appears if it comes later. */
const MAKING_WAIT_MS = 10_000;

/** The code that this shopper gives to friends. It is made when they first need it, which can fail. */
export function useOwnCode() {
  const { profile, refresh } = useUserProfile({ createReferralCode: true });
  const [isMaking, setIsMaking] = useState(true);
  const code = profile?.referral_code;

  useEffect(() => {
    if (isMaking) void completesWithin(refresh(), MAKING_WAIT_MS).then(() => setIsMaking(false));
  }, [isMaking, refresh]);

  return { code, hasFailed: !code && !isMaking, tryAgain: () => setIsMaking(true) };
}
