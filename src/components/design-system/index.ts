// The kit's front door. Icons have their own: `design-system/icons` (the app's icon names) and
// `design-system/iconRegistry` (the lighter glyphs that are asked for by name); the two share names.
export { AppText, type AppTextProps, type AppTextSize } from './AppText';
export { AppTextInput, type AppTextInputProps } from './AppTextInput';
export { brandGradientStops, isColorDark, shadeHex } from './colors';
export {
  expoGradientFromJSON,
  linearGradientFromColors,
  parseLinearGradient,
  stringifyLinearGradient,
  type LinearGradientSpec,
} from './gradients';
export {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from './interactiveIcon';
export {
  APP_FONT_FAMILIES,
  APP_FONT_METRICS,
  getAppFontFaceStyle,
  getTextOpticalCenterOffset,
} from './typography';
export { useAppFonts } from './useAppFonts';
