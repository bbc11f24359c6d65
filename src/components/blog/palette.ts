import { tints } from '@/components/design-system/tints';
export const BLOG_ACCENT = '#E5541A';
/** The accent, dark enough for small text. */
export const BLOG_ACCENT_INK = tints.deepOrange;
export const BLOG_ACCENT_TINT = tints.paleOrange;
export const BLOG_SURFACE = '#F5F5F7';
export const BLOG_RED = tints.red;
export const BLOG_BLUE = '#2563EB';
export const WHITE = '#FFFFFF';
