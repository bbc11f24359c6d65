import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { RootScreenRedirect } from '@/components/app-shell/RootScreenRedirect';

export default function HotRedirect() {
  const params = useLocalSearchParams();
  // The parameters that it came with are the ones that go on.
  const [top] = useState({ screen: 'top', params });
  return <RootScreenRedirect name="(tabs)" params={top} />;
}
