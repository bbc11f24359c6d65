import { useTranslations } from 'use-intl';

import { getDesignSystemEntry } from './designSystemCatalog';
import { AppEmptyState } from '../empty-states/AppEmptyState';
import { DesignSystemExample } from '../examples/DesignSystemExample';
import { UNDOCUMENTED_COMPONENTS } from '../examples/registry';
import { SearchX } from '../icons';
import { DesignSystemDetailScreen, LiveExampleScreen } from './DesignSystemDetailScreen';
import { greys } from '../greys';

interface Props {
  slug?: string;
  onReturnToCatalog: () => void;
}

/** The page of one component, or a way back to the catalog when there is none by that name. */
export function DesignSystemModuleScreen({ slug = '', onReturnToCatalog }: Props) {
  const t = useTranslations('native.designSystem');
  const example = <DesignSystemExample slug={slug} />;
  const entry = getDesignSystemEntry(slug);
  if (entry) return <DesignSystemDetailScreen entry={entry} example={example} />;
  if (UNDOCUMENTED_COMPONENTS.includes(slug)) return <LiveExampleScreen slug={slug} example={example} />;
  return (
    <AppEmptyState
      title={t('catalog.unknownTitle')}
      description={t('catalog.unknownDescription')}
      visual={<SearchX size={42} color="#697386" strokeWidth={2.1} />}
      visualTone="neutral"
      actionLabel={t('catalog.returnToCatalog')}
      onAction={onReturnToCatalog}
      style={{ backgroundColor: greys.page }}
      testID="design-system-unknown-module"
    />
  );
}
