import { useRouter } from 'expo-router';

import { DesignSystemCatalogScreen } from '@/components/design-system/catalog';

export default function AdminDesignSystemCatalogRoute() {
  const router = useRouter();
  return (
    <DesignSystemCatalogScreen
      onOpenEntry={(component) =>
        router.push({ pathname: '/(profile)/admin/design-system/[component]', params: { component } })
      }
    />
  );
}
