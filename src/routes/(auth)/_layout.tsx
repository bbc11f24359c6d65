import { Stack } from 'expo-router';

export default function AuthLayout() {
  return <Stack screenOptions={{ gestureEnabled: true, animation: 'slide_from_right' }} />;
}
