import { Stack } from 'expo-router';

import { useAppFonts } from '@/components/design-system/useAppFonts';

export default function RootLayout() {
  useAppFonts();
  return <Stack screenOptions={{ headerShown: false }} />;
}
