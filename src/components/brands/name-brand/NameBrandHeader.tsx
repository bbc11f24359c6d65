import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { CategoryPill } from '@/components/design-system/CategoryPill';
import { PinnedGlassBackdrop } from '@/components/design-system/glass/PinnedGlassBackdrop';
import { InfluencerHeader } from '@/components/design-system/page-header/InfluencerHeader';
import { SearchBarHome } from '@/components/search/SearchBarHome';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';

import { USUAL_CATEGORIES, useNameBrandCategoryName } from '../useNameBrandCategoryName';
import { NAME_BRANDS_SURFACE_COLOR, OUTER_PADDING } from './nameBrandLayout';

const BLEED = 44;
const BOTTOM_PADDING = 8;

interface Props {
  categories: readonly { slug: string }[];
  scrollY: SharedValue<number>;
  onCategoryPress: (category: { slug: string }) => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** Search and the categories, pinned over the list. */
export function NameBrandHeader({ categories, scrollY, onCategoryPress, onLayout }: Props) {
  const nameOf = useNameBrandCategoryName();
  const { headerTopInset } = useWindowContentLayout();
  const veil = useAnimatedStyle(() => ({ opacity: interpolate(scrollY.get(), [40, 200], [0, 1], 'clamp') }));
  const slugs = categories.length > 0 ? categories.map(({ slug }) => slug) : USUAL_CATEGORIES;

  return (
    <View onLayout={onLayout} style={[styles.header, { paddingTop: headerTopInset }]}>
      <Animated.View style={[styles.backdrop, veil]}>
        <PinnedGlassBackdrop
          surfaceColor={NAME_BRANDS_SURFACE_COLOR}
          bleed={BLEED}
          controlsBottomPadding={BOTTOM_PADDING}
          statusBarStrip
        />
      </Animated.View>
      <InfluencerHeader transparent />
      <View style={styles.search}>
        <SearchBarHome glass noOuterPadding />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pills}>
        {slugs.map((slug) => (
          <CategoryPill
            key={slug}
            label={nameOf(slug)}
            testID={`name-brand-quick-category-${slug}`}
            onPress={() => onCategoryPress({ slug })}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 20, pointerEvents: 'box-none' },
  backdrop: { ...StyleSheet.absoluteFill, bottom: -BLEED, pointerEvents: 'none' },
  search: { paddingHorizontal: OUTER_PADDING, paddingTop: 8, pointerEvents: 'box-none' },
  pills: { gap: 8, paddingHorizontal: OUTER_PADDING, paddingVertical: BOTTOM_PADDING },
});
