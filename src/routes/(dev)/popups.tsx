import { Redirect } from 'expo-router';

export default function PopupsScreen() {
  return <Redirect href="/" />;
}
