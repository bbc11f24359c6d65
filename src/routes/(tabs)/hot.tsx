import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect } from 'react';

export default function HotRedirect() {
  const router = useRouter();
  const params = useLocalSearchParams();

  useEffect(() => {
    router.replace({ pathname: '/(tabs)/top', params });
    // Once, when it mounts: the parameters that it came with are the ones that go on.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  return null;
}
