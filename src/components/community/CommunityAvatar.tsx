/*
 * Draws a member's picture and, where profile badges are enabled and some progress is made, a ring
 * around it. The ring is laid over the picture's box and reaches beyond it, so the layout sees
 * only `size`. A parent that clips its content would cut the ring off.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { greys } from '@/components/design-system/greys';
import { UserAvatar } from '@/components/profile/UserAvatar';
import { useProfileBadgesEnabled } from '@/hooks/useCommunityFlags';

const RING_GAP = 2;

interface Props {
  avatarUrl?: string | null;
  name?: string | null;
  size: number;
  /** From 0 to 1. */
  badgeProgress?: number | null;
}

/** A member's picture, in a ring that fills with their badges. The ring takes no room of its own. */
export function CommunityAvatar({ avatarUrl, name, size, badgeProgress }: Props) {
  const hasBadges = useProfileBadgesEnabled();
  // No progress counts as 0 and draws no ring, not even the grey track; anything above 1 is a full
  // ring.
  const progress = Math.min(badgeProgress ?? 0, 1);
  return (
    <View style={{ width: size, height: size }}>
      <UserAvatar avatarUrl={avatarUrl} name={name} size={size} />
      {hasBadges && progress > 0 && <ProgressRing size={size} progress={progress} />}
    </View>
  );
}

function ProgressRing({ size, progress }: { size: number; progress: number }) {
  const width = size >= 40 ? 2.5 : 2;
  const reach = RING_GAP + width;
  const box = size + 2 * reach;
  // A stroke lies half on each side of its radius, hence the subtracted width. For size 40 the box
  // is 49 and the radius 23.25: the stroke runs from 22, two beyond the picture's edge, to 24.5,
  // the edge of the box.
  const circle = { cx: box / 2, cy: box / 2, r: (box - width) / 2, fill: 'none', strokeWidth: width };
  // One dash as long as the whole circle is shifted back by the missing share: at 0.25 the offset
  // is three quarters of the length, and a quarter stays visible.
  const length = 2 * Math.PI * circle.r;
  return (
    <View style={[styles.ring, { top: -reach, left: -reach }]}>
      <Svg width={box} height={box}>
        <Circle {...circle} stroke={greys.line} />
        <Circle
          {...circle}
          stroke="#F28A28"
          strokeLinecap="round"
          strokeDasharray={`${length} ${length}`}
          strokeDashoffset={length * (1 - progress)}
        />
      </Svg>
    </View>
  );
}

/**
 * An SVG circle starts at three o'clock; the rotation moves the start to the top.
 */
const styles = StyleSheet.create({
  ring: { position: 'absolute', pointerEvents: 'none', transform: [{ rotate: '-90deg' }] },
});
