import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { useFavorites } from '@/hooks/useFavorites';

import { AppPressable } from './AppPressable';
import { AppText } from './AppText';
import { greys } from './greys';
import { IconAction } from './icon-action';
import { Heart } from './icons';
import {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from './interactiveIcon';
import { tints } from './tints';

export interface FavoriteCtaButtonProps {
  /** "brand", "subcategory", or any collection. */
  type: string;
  slug: string;
  /** For the message that confirms the follow. */
  name?: string;
  /** Of a subcategory: its list opens by it. */
  aisleName?: string;
  iconOnly?: boolean;
  /** With `iconOnly`, `glass` or `size` turns it into the round control. */
  glass?: boolean;
  contained?: boolean;
  glassTone?: 'light' | 'dark';
  /** Diameter of the round control. */
  size?: number;
}

/** The heart that follows or unfollows a brand, a subcategory or a collection. */
export function FavoriteCtaButton({
  type,
  slug,
  name,
  aisleName,
  iconOnly = false,
  glass = false,
  contained = false,
  glassTone = 'light',
  size,
}: FavoriteCtaButtonProps) {
  const t = useTranslations('components.pages.favorites');
  const { isFavorite, toggleFavorite } = useFavorites();
  const [busy, setBusy] = useState(false);
  const selected = isFavorite(type, slug);
  const label = t(selected ? 'unfollow' : followKey(type));

  function toggle() {
    if (busy) return;
    setBusy(true);
    const settle = () => setBusy(false);
    // A failed change has already been taken back; the heart shows it.
    toggleFavorite({ type, slug, name, ...(aisleName && { aisleName }) }).then(settle, settle);
  }

  const control = {
    accessibilityState: { selected, disabled: busy },
    accessibilityLabel: label,
    disabled: busy,
    onPress: toggle,
    testID: 'favorite-cta-button',
  };
  const fill = selected ? tints.brightRed : 'transparent';

  if (iconOnly && (glass || contained)) {
    const idleColor = glassTone === 'dark' ? '#fff' : INTERACTIVE_ICON_COLOR;
    return (
      <IconAction {...control} size={size} tone={glassTone} hitSlop={8}>
        <Heart
          size={INTERACTIVE_ICON_SIZE}
          strokeWidth={INTERACTIVE_ICON_STROKE_WIDTH}
          color={selected ? tints.brightRed : idleColor}
          fill={fill}
        />
      </IconAction>
    );
  }

  return (
    <AppPressable
      {...control}
      accessibilityRole="button"
      hitSlop={iconOnly ? 8 : undefined}
      style={styles.round}
    >
      <View style={[styles.round, styles.surface, iconOnly ? styles.circle : styles.pill]}>
        <Heart size={iconOnly ? 18 : 14} color={selected ? tints.brightRed : greys.label} fill={fill} />
        {!iconOnly && (
          <AppText size="sm" style={styles.label}>
            {label}
          </AppText>
        )}
      </View>
    </AppPressable>
  );
}

function followKey(type: string) {
  if (type === 'brand') return 'favoriteThisBrand';
  return type === 'subcategory' ? 'favoriteThisSubcategory' : 'favoriteThisCollection';
}

const styles = StyleSheet.create({
  round: { borderRadius: 9999 },
  surface: { borderWidth: 1, borderColor: greys.line, backgroundColor: '#ffffff' },
  circle: { padding: 7 },
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: 14,
    paddingVertical: 7,
  },
  label: { flexShrink: 1, fontWeight: '600', color: greys.ink },
});
