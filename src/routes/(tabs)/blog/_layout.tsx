import { Stack } from 'expo-router';

export default function BlogLayout() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="content" />
      <Stack.Screen name="authors/index" />
      <Stack.Screen name="authors/[slug]" />
    </Stack>
  );
}
