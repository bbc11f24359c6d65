import { Redirect } from 'expo-router';

export default function LikedScreen() {
  return <Redirect href="/favorites" />;
}
