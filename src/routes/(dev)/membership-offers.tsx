import { Redirect } from 'expo-router';

export default function MembershipOffersPreview() {
  return <Redirect href="/" />;
}
