import { Redirect } from 'expo-router';

export default function GuideTestScreen() {
  return <Redirect href="/" />;
}
