import { useLocalSearchParams, useRouter } from 'expo-router';

import { DesignSystemModuleScreen } from '@/components/design-system/catalog';

export default function DevDesignSystemDetailRoute() {
  const router = useRouter();
  const { component } = useLocalSearchParams();
  return (
    <DesignSystemModuleScreen
      slug={typeof component === 'string' ? component : undefined}
      onReturnToCatalog={() => router.replace('/(dev)/design-system')}
    />
  );
}
