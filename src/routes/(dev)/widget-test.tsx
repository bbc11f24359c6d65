import { Redirect } from 'expo-router';

export default function WidgetTestScreen() {
  return <Redirect href="/" />;
}
