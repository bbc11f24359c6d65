import { useSegments } from 'expo-router';
import { useEffect } from 'react';

import { firebaseAnalyticsService } from '@/lib/firebase/FirebaseAnalyticsService';

/** Reports each kind of screen to Firebase. Draws nothing. */
export function FirebaseScreenTracker() {
  const path = useSegments().join('/') || '/';

  useEffect(() => firebaseAnalyticsService.logScreenView(path, path), [path]);
  return null;
}
