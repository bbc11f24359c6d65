import { Stack } from 'expo-router';

import { TranslationProvider } from '@/components/app-shell/TranslationProvider';
import { useAppFonts } from '@/components/design-system/useAppFonts';

export default function RootLayout() {
  useAppFonts();
  return (
    <TranslationProvider>
      <Stack screenOptions={{ headerShown: false }} />
    </TranslationProvider>
  );
}
