import { reportException } from '@korvanta/utils/crashReporter';
import { useFonts } from 'expo-font';
import { useEffect } from 'react';

/** Every font file of the app by the family name under which texts ask for it. */
const FONT_FILES = {
  PlusJakartaSans: require('../../../assets/fonts/PlusJakartaSans-Regular.ttf'),
  PlusJakartaSansItalic: require('../../../assets/fonts/PlusJakartaSans-Italic.ttf'),
  PlusJakartaSansMedium: require('../../../assets/fonts/PlusJakartaSans-Medium.ttf'),
  PlusJakartaSansSemiBold: require('../../../assets/fonts/PlusJakartaSans-SemiBold.ttf'),
  PlusJakartaSansBold: require('../../../assets/fonts/PlusJakartaSans-Bold.ttf'),
  Nunito: require('../../../assets/fonts/Nunito-Regular.ttf'),
  NunitoMedium: require('../../../assets/fonts/Nunito-Medium.ttf'),
  NunitoSemiBold: require('../../../assets/fonts/Nunito-SemiBold.ttf'),
  NunitoBold: require('../../../assets/fonts/Nunito-Bold.ttf'),
};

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
