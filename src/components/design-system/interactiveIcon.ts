/** How a glyph looks inside a pressable control. Controls pass these on; no icon takes them by itself. */
export const INTERACTIVE_ICON_SIZE = 20;
export const INTERACTIVE_ICON_COLOR = 'rgba(17, 24, 39, 0.6)';
export const INTERACTIVE_ICON_STROKE_WIDTH = 1.5;
