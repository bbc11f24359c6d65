import { Redirect } from 'expo-router';

export default function PromoCodesRedirect() {
  return <Redirect href="/(tabs)/home/promo-codes" />;
}
