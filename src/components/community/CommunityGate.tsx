import { Redirect } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';

import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { FEATURE_FLAG_KEYS, type FeatureFlagKey } from '@korvanta/constants';

/** Some browsers block the service that flags come from. */
const FLAG_PATIENCE_MS = 5000;

interface Props {
  children: ReactNode;
  alsoRequire?: FeatureFlagKey;
}

/** Shows a page only while the community is on, and leads home otherwise. */
export function CommunityGate({ children, alsoRequire = FEATURE_FLAG_KEYS.COMMUNITY }: Props) {
  const community = useFeatureFlag(FEATURE_FLAG_KEYS.COMMUNITY);
  const second = useFeatureFlag(alsoRequire);
  const isUnknown = community === undefined || second === undefined;
  const [hasWaited, setHasWaited] = useState(false);

  useEffect(() => {
    if (!isUnknown) return;
    const timer = setTimeout(() => setHasWaited(true), FLAG_PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isUnknown]);

  if (isUnknown && !hasWaited) return null;
  return community === true && second === true ? children : <Redirect href="/(tabs)/home" />;
}
