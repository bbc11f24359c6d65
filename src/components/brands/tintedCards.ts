import { shadeHex } from '@/components/design-system/colors';
import { greys } from '@/components/design-system/greys';
import { Colors } from '@/components/design-system/layout/Colors';
import { mixWithWhite } from '@/lib/colorMath';
import { ownEntry } from '@korvanta/utils/ownEntry';

export const TINTED_CARD_INK = '#171717';
export const TINTED_CARD_ACCENT = Colors.light.tint;

export const NAME_BRAND_CATEGORY_COLORS = {
  apple: '#000000',
  beauty: '#E91E63',
  tech: '#2196F3',
  toys: '#FF9800',
  household: '#4CAF50',
  clothing: '#9C27B0',
  health: '#00BCD4',
  pet: '#795548',
  sports: '#F44336',
} as const;

export const getNameBrandCategoryColor = (slug: string): string =>
  ownEntry(NAME_BRAND_CATEGORY_COLORS, slug) ?? greys.ink;

/** The ends of a card's gradient, the strip under it and the fill of its round chip. */
export const tintedCardColors = (base: string) => ({
  top: mixWithWhite(base, 0.45),
  bottom: mixWithWhite(base, 0.75),
  lip: shadeHex(mixWithWhite(base, 0.38), 0.84),
  chip: mixWithWhite(base, 0.78),
});
