import { router } from 'expo-router';
import { Fragment, type PropsWithChildren, useEffect, useState } from 'react';

import { useAuth } from '@/hooks/useAuth';

/**
 * Around a screen that is about the shopper's account: a guest who opens its address is led to the profile tab,
 * which offers to sign in. Whoever is signed out while it is open stays, so that it can say what happened. Somebody
 * else who signs in meanwhile gets a new screen, without the password that was typed there.
 */
export function MemberOnly({ children }: PropsWithChildren) {
  const { user } = useAuth();
  const [memberId, setMemberId] = useState(user?.id);
  const isAdmitted = memberId !== undefined;
  if (isAdmitted && user && user.id !== memberId) setMemberId(user.id);
  useEffect(() => {
    if (!isAdmitted) router.dismissTo('/(tabs)/profile');
  }, [isAdmitted]);
  return isAdmitted ? <Fragment key={memberId}>{children}</Fragment> : null;
}
