import { Redirect } from 'expo-router';

export default function EditNameScreen() {
  return <Redirect href="/edit-name" />;
}
