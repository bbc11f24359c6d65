import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { CategoryPill } from '@/components/design-system/CategoryPill';
import { triggerSelection } from '@/lib/platform/haptics';
import type { BlogCategory } from '@korvanta/api';
import { type BlogCategoryConfig, getBlogCategoryPresentation } from '@korvanta/blog/categories';

import { WHITE } from '../palette';

interface Props {
  categories: BlogCategory[];
  selectedTag: string;
  onSelectTag: (slug: string) => void;
}

export function BlogCategoryStrip({ categories, selectedTag, onSelectTag }: Props) {
  const t = useTranslations('components.pages.blog.categoryStrip');
  const pills: BlogCategoryConfig[] = [
    { name: t('all'), slug: '' },
    ...categories.map(getBlogCategoryPresentation),
  ];

  function select(slug: string) {
    if (slug === selectedTag) return;
    void triggerSelection();
    onSelectTag(slug);
  }

  return (
    <View testID="blog-category-strip" style={styles.strip}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        testID="blog-category-strip-scroll-view"
        contentContainerStyle={styles.pills}
      >
        {pills.map((pill) => (
          <CategoryPill
            key={pill.slug}
            label={pill.name}
            icon={iconOf(pill, pill.slug === selectedTag)}
            selected={pill.slug === selectedTag}
            testID={`blog-category-${pill.slug || 'all'}`}
            onPress={() => select(pill.slug)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

function iconOf({ iconSource, letter, letterBgColor }: BlogCategoryConfig, isSelected: boolean) {
  if (iconSource) return <CachedImage source={iconSource} style={styles.icon} />;
  if (!letter) return undefined;
  return (
    <View aria-hidden style={[styles.icon, { backgroundColor: isSelected ? '#FFFFFF40' : letterBgColor }]}>
      <AppText size={11} style={styles.letter}>
        {letter}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  // The pills run out to the edges of the screen.
  strip: { marginHorizontal: -16 },
  pills: { gap: 8, paddingHorizontal: 16, paddingVertical: 4 },
  icon: {
    width: 18,
    height: 18,
    borderRadius: 9,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  letter: { fontWeight: '700', color: WHITE },
});
