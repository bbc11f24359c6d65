import { Stack } from 'expo-router';

export default function FashionLayout() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="browse" />
    </Stack>
  );
}
