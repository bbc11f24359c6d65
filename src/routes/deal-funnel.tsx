import { Redirect } from 'expo-router';

export default function DealFunnelDevScreen() {
  return <Redirect href="/" />;
}
