import { Redirect } from 'expo-router';

export default function LegacyCollectionsRedirect() {
  return <Redirect href="/(tabs)/home/collections" />;
}
