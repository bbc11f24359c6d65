import { useLocalSearchParams, useRouter } from 'expo-router';

import { DesignSystemModuleScreen } from '@/components/design-system/catalog';

export default function AdminDesignSystemDetailRoute() {
  const router = useRouter();
  const { component } = useLocalSearchParams();
  return (
    <DesignSystemModuleScreen
      slug={typeof component === 'string' ? component : undefined}
      onReturnToCatalog={() => router.replace('/(profile)/admin/design-system')}
    />
  );
}
