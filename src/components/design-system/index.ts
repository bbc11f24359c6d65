// The kit's front door. Icons have their own: `design-system/icons` (the app's icon names) and
// `design-system/iconRegistry` (the lighter glyphs that are asked for by name); the two share names.
export { accessibilityStateProps } from './accessibilityStateProps';
export { AppButton, type AppButtonProps } from './AppButton';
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

export { BLUR_BACKDROP_INK, BlurBackdrop } from './BlurBackdrop';
export { CategoryPill, type CategoryPillProps } from './CategoryPill';
export { Control, type ControlProps } from './Control';
export { ControlSurface, type ControlSurfaceProps } from './ControlSurface';
export { buildCssLinearGradient } from './cssLinearGradient';
export { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';
export { GlassControl, type GlassControlProps } from './GlassControl';
export { GlassSurface, type GlassSurfaceProps } from './GlassSurface';
export { LinearGradient, type LinearGradientProps } from './LinearGradient';
export * from './raisedButtonTokens';
export * from './surfaceTokens';
export { TABLET_BREAKPOINT, useIsTablet } from './useIsTablet';
export { useRaisedFace } from './useRaisedFace';
