import { Redirect } from 'expo-router';

export default function StorageScreen() {
  return <Redirect href="/" />;
}
