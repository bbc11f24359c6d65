import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import type { Collection, CollectionCreator } from '@korvanta/api';

import { PARTNER_COLLECTION_SLUG } from '../collectionTraits';
import { surfaceOf } from './headerTypes';
import { SocialLinkIcon } from './SocialLinkIcon';

const CREATOR_COLLAPSE_DISTANCE = 80;
const AVATAR_MAX_SIZE = 96;
const AVATAR_MIN_SIZE = 44;

type Offset = SharedValue<number> | undefined;

/** The style of a text that folds away over some distance of scrolling. */
function useCollapse(scrollY: Offset, distance: number, height: number, margin: number) {
  return useAnimatedStyle(() => {
    const open = interpolate(scrollY?.get() ?? 0, [0, distance], [1, 0], 'clamp');
    return {
      opacity: open,
      maxHeight: height * open,
      marginBottom: margin * open,
      transform: [{ translateY: -6 * (1 - open) }],
    };
  });
}

export function CreatorDetails({
  collection,
  creator,
  scrollY,
}: {
  collection: Collection;
  creator: CollectionCreator;
  scrollY: Offset;
}) {
  const { color, isDark, textColor } = surfaceOf(collection);
  const name = useCollapse(scrollY, 0.7 * CREATOR_COLLAPSE_DISTANCE, 32, 4);
  const description = useCollapse(scrollY, CREATOR_COLLAPSE_DISTANCE, 56, 8);
  const avatar = useAnimatedStyle(() => {
    const size = interpolate(
      scrollY?.get() ?? 0,
      [0, CREATOR_COLLAPSE_DISTANCE],
      [AVATAR_MAX_SIZE, AVATAR_MIN_SIZE],
      'clamp',
    );
    return { width: size, height: size, borderRadius: size / 2 };
  });
  const quiet = { color: textColor, opacity: 0.8 };

  return (
    <View
      style={[
        styles.block,
        collection.slug === PARTNER_COLLECTION_SLUG && styles.partner,
        { backgroundColor: color },
      ]}
    >
      <View style={styles.texts}>
        <Animated.View style={[styles.clipped, name]}>
          <AppText accessibilityRole="header" numberOfLines={1} style={[styles.name, { color: textColor }]}>
            {creator.name}
          </AppText>
        </Animated.View>
        <Animated.View style={[styles.clipped, description]}>
          <AppText size="sm" numberOfLines={2} style={quiet}>
            {creator.description}
          </AppText>
        </Animated.View>
        <View style={styles.links}>
          {creator.links?.map((url, place) => (
            <SocialLinkIcon key={place} url={url} isDarkBg={isDark} textColor={textColor} />
          ))}
          {!!creator.linksSubtext && (
            <AppText size="xs" style={quiet}>
              {creator.linksSubtext}
            </AppText>
          )}
        </View>
      </View>
      <Animated.View testID="collection-creator-avatar" style={[styles.clipped, avatar]}>
        <CachedImage source={creator.pfpImageURL} contentFit="cover" style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 14,
    paddingVertical: 10.5,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(0, 0, 0, 0.1)',
  },
  partner: { paddingTop: 20.5 },
  texts: { flex: 1 },
  clipped: { overflow: 'hidden' },
  name: { fontWeight: '600' },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 7 },
});
