import { useFonts } from 'expo-font';
import { useEffect } from 'react';

import { reportException } from '@korvanta/utils/crashReporter';

import { FONT_FILES } from './fontFiles';

/**
 * Loads the app's fonts; true once texts can be drawn. A font that cannot be loaded counts as settled too:
 * the system's own face stands in for it, and nobody waits at a blank screen for a typeface.
 */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(FONT_FILES);
  useEffect(() => {
    if (error) reportException(error);
  }, [error]);
  return loaded || error !== null;
}
