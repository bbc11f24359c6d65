import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { RootScreenRedirect } from '@/components/app-shell/RootScreenRedirect';

export default function HotRedirect() {
  const params = useLocalSearchParams();
  // Kept from the first render: these parameters are passed on to the top tab.
  const [top] = useState({ screen: 'top', params });
  return <RootScreenRedirect name="(tabs)" params={top} />;
}
