/*
 * Draws the small store and category badges used where scopes are named. Both are hidden from
 * screen readers, because the control around them carries the name.
 */
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { communityStoreLabel } from '@/lib/community/scope';
import { getStoreAvatar } from '@korvanta/constants';

import { DIAGONAL } from '../palette';
import type { CategoryPresentation } from '../presentation';

export function CommunityStoreMark({ store, size }: { store: string; size: number }) {
  // A store without a gradient gets its plain background twice, since a gradient needs two
  // colours. Text and corners scale with the size: at 34 the radius is about 11.3 and the initial
  // about 15.
  const { initial, background, foreground, gradient } = getStoreAvatar(store, communityStoreLabel(store));
  return (
    <LinearGradient
      aria-hidden
      colors={gradient ?? [background, background]}
      {...DIAGONAL}
      style={[styles.mark, { width: size, height: size, borderRadius: size / 3 }]}
    >
      <AppText
        style={[styles.initial, { fontSize: size * 0.44, lineHeight: size * 0.58, color: foreground }]}
      >
        {initial}
      </AppText>
    </LinearGradient>
  );
}

interface CategoryMarkProps {
  category: CategoryPresentation;
  size: number;
  iconSize: number;
  radius?: number;
}

/**
 * Without a radius the badge is a circle: size 26 gives 13. Passing one makes a rounded square
 * instead.
 */
export function CategoryMark({
  category: { Icon, accentColor, surfaceColor },
  size,
  iconSize,
  radius = size / 2,
}: CategoryMarkProps) {
  return (
    <View
      aria-hidden
      style={[
        styles.mark,
        { width: size, height: size, borderRadius: radius, backgroundColor: surfaceColor },
      ]}
    >
      <Icon size={iconSize} color={accentColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center' },
  initial: { fontWeight: '700' },
});
