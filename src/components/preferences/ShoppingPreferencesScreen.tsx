import { Redirect, useLocalSearchParams } from 'expo-router';

import { useAuth } from '@/hooks/useAuth';
import { useShoppingPreferencesEnabled } from '@/hooks/useDealPreferences';
import { usePostHogContext } from '@/lib/analytics/PostHogContext';

import { PreferencesEditor } from './editor/PreferencesEditor';
import { SECTIONS } from './editor/usePreferencesEditor';
import { ShoppingPreferencesIntro } from './ShoppingPreferencesIntro';

/** `?section=` opens a section at once. It is the only way to the priorities. */
export function ShoppingPreferencesScreen() {
  const isEnabled = useShoppingPreferencesEnabled();
  const { featureFlagsReady } = usePostHogContext();
  const owner = useAuth().user?.id ?? 'guest';
  const { section } = useLocalSearchParams<{ section?: string }>();

  // Flags may never come. Until they do the lists follow the stored answers, so these can be changed too.
  if (featureFlagsReady && !isEnabled) return <Redirect href="/(tabs)/profile" />;
  const firstSection = SECTIONS.find((known) => known === section);
  return (
    <>
      <PreferencesEditor key={owner} firstSection={firstSection} />
      {!firstSection && <ShoppingPreferencesIntro key={`intro:${owner}`} />}
    </>
  );
}
