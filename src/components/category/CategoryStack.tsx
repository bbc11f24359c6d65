import { Stack } from 'expo-router';

/** The screens of a category: its landing, an aisle and a subcategory. */
export function CategoryStack() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="[aisleSlug]" />
      <Stack.Screen name="subcategory" />
    </Stack>
  );
}
