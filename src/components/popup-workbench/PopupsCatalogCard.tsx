import { router } from 'expo-router';
import { useTranslations } from 'use-intl';

import { DesignSystemVisualCard } from '@/components/design-system/catalog/DesignSystemVisualCard';

import { PopupEntryPreview } from './PopupEntryPreview';

/** Leads from the developers' catalog to the workbench. */
export function PopupsCatalogCard() {
  const title = useTranslations('native.designSystem')('catalog.popups');
  return (
    <DesignSystemVisualCard
      testID="design-system-popups"
      title={title}
      preview={<PopupEntryPreview id="trustpilot" label={title} tier="prompt" />}
      onPress={() => router.push('/(dev)/design-system/popups')}
    />
  );
}
