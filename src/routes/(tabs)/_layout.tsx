import { Tabs } from 'expo-router';

export const unstable_settings = { initialRouteName: 'home' };

export default function TabLayout() {
  return (
    <Tabs screenOptions={{ headerShown: false }}>
      <Tabs.Screen name="home" />
      <Tabs.Screen name="top" />
      <Tabs.Screen name="name-brand-deals" />
      <Tabs.Screen name="blog" />
      <Tabs.Screen name="profile" />
      <Tabs.Screen name="hot" options={{ href: null }} />
      <Tabs.Screen name="collections" options={{ href: null }} />
    </Tabs>
  );
}
