import Award01Glyph from '@hugeicons/core-free-icons/Award01Icon';
import Notification01Glyph from '@hugeicons/core-free-icons/Notification01Icon';
import SquareLock02Glyph from '@hugeicons/core-free-icons/SquareLock02Icon';
import { StyleSheet, View } from 'react-native';

import { CachedImage } from '@/components/design-system/CachedImage';
import { Glyph } from '@/components/design-system/Glyph';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import type { MyBadge } from '@korvanta/user-badges';

import { GAME_COLORS } from './gameColors';

/** A size whose `lock` is 0 never shows a padlock. */
export const MEDALLION_SIZES = {
  xs: { coin: 16, lock: 0 },
  sm: { coin: 24, lock: 0 },
  badge: { coin: 38, lock: 0 },
  md: { coin: 56, lock: 16 },
  lg: { coin: 96, lock: 22 },
  hero: { coin: 184, lock: 30 },
} as const;

type MedallionSize = keyof typeof MEDALLION_SIZES;

export interface BadgeMedallionProps {
  badge: MyBadge;
  size?: MedallionSize;
  locked?: boolean;
}

/** A badge's coin, at rest. */
export function BadgeMedallion({ badge, size = 'md', locked = false }: BadgeMedallionProps) {
  const { coin, lock } = MEDALLION_SIZES[size];
  const art = locked ? badge.lockedArtUrl : badge.artUrl;
  const box = { width: coin, height: coin };
  return (
    <View style={[box, !art && [styles.circle, locked ? styles.lockedCoin : styles.earnedCoin]]}>
      {art ? (
        <CachedImage
          source={art}
          style={box}
          cachePolicy="disk"
          transition={100}
          showLoadingPlaceholder={false}
        />
      ) : (
        <Glyph
          shapes={badge.id === 'in_the_loop' ? Notification01Glyph : Award01Glyph}
          size={Math.max(12, Math.round(coin * 0.45))}
          color={locked ? greys.faint : GAME_COLORS.primary}
          strokeWidth={2}
        />
      )}
      {locked && lock > 0 && (
        <View style={[styles.circle, styles.padlock, { width: lock + 8, height: lock + 8 }]}>
          <Glyph shapes={SquareLock02Glyph} size={lock - 4} color="#FFFFFF" strokeWidth={2.25} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  earnedCoin: { backgroundColor: tints.paleOrange },
  lockedCoin: { backgroundColor: greys.line },
  padlock: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: greys.faint,
  },
});
