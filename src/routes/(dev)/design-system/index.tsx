import { useRouter } from 'expo-router';

import { DesignSystemCatalogScreen } from '@/components/design-system/catalog';
import { PopupsCatalogCard } from '@/components/popup-workbench/PopupsCatalogCard';

export default function DevDesignSystemCatalogRoute() {
  const router = useRouter();
  return (
    <DesignSystemCatalogScreen
      popupsCard={<PopupsCatalogCard />}
      onOpenEntry={(component) =>
        router.push({ pathname: '/(dev)/design-system/[component]', params: { component } })
      }
    />
  );
}
