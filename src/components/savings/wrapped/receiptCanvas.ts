export { APP_FONT_FAMILIES as RECEIPT_FONTS } from '@/components/design-system/typography';

/** The units in which the yearly receipt is drawn. */
export const CANVAS = { width: 400, height: 650 };

/** Pixels of the picture that is shared. */
export const EXPORT_SIZE = { width: 1200, height: 1950 };
