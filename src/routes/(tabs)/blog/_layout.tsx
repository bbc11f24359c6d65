import { Stack } from 'expo-router';

import { StackWithBase } from '@/components/app-shell/StackWithBase';

export default function BlogLayout() {
  return (
    <StackWithBase base="index" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="content" />
      <Stack.Screen name="authors/index" />
      <Stack.Screen name="authors/[slug]" />
    </StackWithBase>
  );
}
