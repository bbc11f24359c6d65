export { DesignSystemExample } from '../examples/DesignSystemExample';
export { DesignSystemCarouselSection } from './DesignSystemCarouselSection';
export { DesignSystemCatalogScreen } from './DesignSystemCatalogScreen';
export { DesignSystemComponentPreview } from './DesignSystemComponentPreview';
export { DesignSystemDetailScreen } from './DesignSystemDetailScreen';
export { DesignSystemModuleScreen } from './DesignSystemModuleScreen';
export { DesignSystemVisualCard } from './DesignSystemVisualCard';
export { DESIGN_SYSTEM_CATALOG, DESIGN_SYSTEM_CATEGORIES, getDesignSystemEntry } from './designSystemCatalog';
export { getDesignSystemUsageKeys } from './designSystemUsage';
