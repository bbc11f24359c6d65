import { useRouter } from 'expo-router';

import { DesignSystemCatalogScreen } from '@/components/design-system/catalog';

export default function DevDesignSystemCatalogRoute() {
  const router = useRouter();
  return (
    <DesignSystemCatalogScreen
      onOpenEntry={(component) =>
        router.push({ pathname: '/(dev)/design-system/[component]', params: { component } })
      }
    />
  );
}
