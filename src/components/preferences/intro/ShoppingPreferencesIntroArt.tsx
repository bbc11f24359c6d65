import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { CachedImage } from '@/components/design-system/CachedImage';
import { Heart, ShoppingBag, SlidersHorizontalIcon } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { IMAGE_URLS } from '@korvanta/constants';

const ROSE = { fill: '#FFF1F2', edge: '#FECDD3', strong: '#E11D48' };
const ORANGE = { fill: tints.faintOrange, edge: '#FED7AA', strong: tints.strongOrange };
const BLUE = { fill: '#EFF6FF', edge: '#BFDBFE', strong: '#2563EB' };

const TILES = [
  { picture: IMAGE_URLS.shoppingPreferencesHeart, Icon: Heart, size: 80, tilt: -10, tint: ROSE },
  { picture: IMAGE_URLS.shoppingPreferencesBag, Icon: ShoppingBag, size: 96, tilt: 0, tint: ORANGE },
  {
    picture: IMAGE_URLS.shoppingPreferencesSliders,
    Icon: SlidersHorizontalIcon,
    size: 80,
    tilt: 10,
    tint: BLUE,
  },
];

/** Three tiles that rise into place and float. */
export function ShoppingPreferencesIntroArt({ isMoving }: { isMoving: boolean }) {
  return (
    <View aria-hidden style={styles.row}>
      {TILES.map((tile, index) => (
        <Tile key={index} {...tile} index={index} isMoving={isMoving} />
      ))}
    </View>
  );
}

type TileProps = (typeof TILES)[number] & { index: number; isMoving: boolean };

function Tile({ picture, Icon, size, tilt, tint, index, isMoving }: TileProps) {
  const [hasPicture, setHasPicture] = useState(false);
  const entrance = useSharedValue(isMoving ? 0 : 1);
  const float = useSharedValue(0);

  useEffect(() => {
    entrance.set(isMoving ? 0 : 1);
    float.set(0);
    if (!isMoving) return;
    const bob = withTiming(1, { duration: 1800 + index * 160, easing: Easing.inOut(Easing.sin) });
    entrance.set(withDelay(index * 60, withTiming(1, { duration: 320, easing: Easing.out(Easing.cubic) })));
    float.set(withDelay(500 + index * 180, withRepeat(bob, -1, true)));
    return () => [entrance, float].forEach((value) => cancelAnimation(value));
  }, [isMoving, index, entrance, float]);

  const motion = useAnimatedStyle(() => ({
    opacity: entrance.get(),
    transform: [
      { translateY: (1 - entrance.get()) * 8 - float.get() * 3 },
      { rotate: `${tilt + (index === 0 ? -float.get() : float.get())}deg` },
      { scale: 0.94 + entrance.get() * 0.06 },
    ],
  }));

  return (
    <Animated.View
      style={[
        styles.tile,
        { width: size, height: size, backgroundColor: tint.fill, borderColor: tint.edge },
        motion,
      ]}
    >
      {!hasPicture && <Icon size={size > 80 ? 38 : 28} color={tint.strong} />}
      <CachedImage
        source={picture}
        cachePolicy="memory-disk"
        showLoadingPlaceholder={false}
        onLoad={() => setHasPicture(true)}
        onError={() => setHasPicture(false)}
        style={{ position: 'absolute', width: size - 16, height: size - 16, opacity: hasPicture ? 1 : 0 }}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    height: 144,
    pointerEvents: 'none',
  },
  tile: { alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderBottomWidth: 4 },
});
