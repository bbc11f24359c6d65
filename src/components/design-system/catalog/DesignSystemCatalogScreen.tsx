import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { DesignSystemCarouselSection } from './DesignSystemCarouselSection';
import { DESIGN_SYSTEM_CATALOG, DESIGN_SYSTEM_CATEGORIES } from './designSystemCatalog';
import { DesignSystemComponentPreview } from './DesignSystemComponentPreview';
import { DesignSystemVisualCard } from './DesignSystemVisualCard';
import { hasExample, UNDOCUMENTED_COMPONENTS } from '../examples/registry';
import { greys } from '../greys';

interface Props {
  onOpenEntry: (slug: string) => void;
  /** The card that leads to the popup workbench, first among the patterns. */
  popupsCard?: ReactNode;
}

/** Every component that exists, by category, each as a small live picture of itself. */
export function DesignSystemCatalogScreen({ onOpenEntry, popupsCard }: Props) {
  const t = useTranslations('native.designSystem');

  const card = (slug: string, title: string) => (
    <DesignSystemVisualCard
      key={slug}
      title={title}
      preview={<DesignSystemComponentPreview slug={slug} />}
      onPress={() => onOpenEntry(slug)}
      testID={`design-system-entry-${slug}`}
    />
  );

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={styles.sections}
      testID="design-system-catalog"
    >
      {DESIGN_SYSTEM_CATEGORIES.map((category) => {
        const entries = DESIGN_SYSTEM_CATALOG.filter(
          (entry) => entry.category === category && hasExample(entry.slug),
        );
        if (entries.length === 0) return null;
        const name = category.toLowerCase();
        return (
          <DesignSystemCarouselSection
            key={category}
            title={t(`catalog.categories.${name}`)}
            testID={`design-system-carousel-${name}`}
          >
            {category === 'Patterns' && popupsCard}
            {entries.map((entry) => card(entry.slug, t(entry.nameKey)))}
          </DesignSystemCarouselSection>
        );
      })}
      <DesignSystemCarouselSection
        title={t('catalog.detail.liveExamples')}
        testID="design-system-carousel-undocumented"
      >
        {UNDOCUMENTED_COMPONENTS.map((name) => card(name, name))}
      </DesignSystemCarouselSection>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: greys.page },
  sections: { gap: 24, paddingVertical: 16 },
});
