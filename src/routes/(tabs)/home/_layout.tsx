import { Stack } from 'expo-router';

export const unstable_settings = { anchor: 'index' };

export default function HomeLayout() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="collections" />
      <Stack.Screen name="promo-codes" />
    </Stack>
  );
}
