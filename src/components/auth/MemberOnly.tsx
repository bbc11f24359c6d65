import { router } from 'expo-router';
import { type PropsWithChildren, useEffect, useState } from 'react';

import { useAuth } from '@/hooks/useAuth';

/**
 * Around a screen that is about the shopper's account: a guest who opens its address is led to the profile tab,
 * which offers to sign in. Whoever is signed out while it is open stays, so that it can say what happened.
 */
export function MemberOnly({ children }: PropsWithChildren) {
  const { user } = useAuth();
  const [isAdmitted] = useState(user !== null);
  useEffect(() => {
    if (!isAdmitted) router.dismissTo('/(tabs)/profile');
  }, [isAdmitted]);
  return isAdmitted ? children : null;
}
