import { useEffect, useState } from 'react';

import { useUserProfile } from '@/hooks/useUserProfile';

/** The code that this shopper gives to friends. It is made when they first need it, which can fail. */
export function useOwnCode() {
  const { profile, refresh } = useUserProfile({ createReferralCode: true });
  const [isMaking, setIsMaking] = useState(true);
  const code = profile?.referral_code;

  useEffect(() => {
    if (isMaking) void refresh().then(() => setIsMaking(false));
  }, [isMaking, refresh]);

  return { code, hasFailed: !code && !isMaking, tryAgain: () => setIsMaking(true) };
}
