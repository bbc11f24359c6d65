import { Stack } from 'expo-router';

export default function ToysLayout() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="[aisleSlug]" />
      <Stack.Screen name="subcategory" />
    </Stack>
  );
}
