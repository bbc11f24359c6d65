import { DesignSystemExample } from '../examples/DesignSystemExample';
import { UNDOCUMENTED_COMPONENTS } from '../examples/registry';
import { DesignSystemDetailScreen, LiveExampleScreen } from './DesignSystemDetailScreen';
import { getDesignSystemEntry } from './designSystemCatalog';

interface Props {
  slug?: string;
  onReturnToCatalog: () => void;
}

/** The page of one component, or a way back to the catalog when there is none by that name. */
export function DesignSystemModuleScreen({ slug = '' }: Props) {
  const example = <DesignSystemExample slug={slug} />;
  const entry = getDesignSystemEntry(slug);
  if (entry) return <DesignSystemDetailScreen entry={entry} example={example} />;
  if (UNDOCUMENTED_COMPONENTS.includes(slug)) return <LiveExampleScreen slug={slug} example={example} />;
  return null;
}
