import { Redirect } from 'expo-router';

export default function PushTokenScreen() {
  return <Redirect href="/" />;
}
