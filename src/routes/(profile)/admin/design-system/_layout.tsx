import { Stack } from 'expo-router';

export default function AdminDesignSystemLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
