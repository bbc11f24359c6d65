import { TabList, Tabs, TabSlot, TabTrigger } from 'expo-router/ui';
import { Text } from 'react-native';

export default function TabLayout() {
  return (
    <Tabs style={{ flex: 1 }}>
      <TabSlot style={{ flex: 1 }} />
      <TabList>
        <TabTrigger name="home" href="/home" testID="home-tab">
          <Text>Home</Text>
        </TabTrigger>
        <TabTrigger name="profile" href="/profile" testID="profile-tab">
          <Text>Profile</Text>
        </TabTrigger>
      </TabList>
    </Tabs>
  );
}
