export const BLOG_ACCENT = '#E5541A';
/** The accent, dark enough for small text. */
export const BLOG_ACCENT_INK = '#C2410C';
export const BLOG_ACCENT_TINT = '#FFEDD5';
export const BLOG_SURFACE = '#F5F5F7';
export const BLOG_RED = '#DC2626';
export const BLOG_BLUE = '#2563EB';
export const WHITE = '#FFFFFF';
