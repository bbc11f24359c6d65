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

export { KorvantaMark } from './artwork/KorvantaMark';
export { KorvantaWordmark } from './artwork/KorvantaWordmark';
export { KORVANTA_WORDMARK_BOX, KORVANTA_WORDMARK_PATHS } from './artwork/korvantaWordmarkPaths';
export { Mascot, MASCOT_POSES, mascotAspect, type MascotPose } from './artwork/Mascot';
export { BLUR_BACKDROP_INK, BlurBackdrop } from './BlurBackdrop';
export {
  CachedImage,
  CachedImageBackground,
  type CachedImageBackgroundProps,
  type CachedImageProps,
} from './CachedImage';
export { CategoryPill, type CategoryPillProps } from './CategoryPill';
export { ContentState, type ContentStateProps } from './ContentState';
export { Control, type ControlProps } from './Control';
export { ControlSurface, type ControlSurfaceProps } from './ControlSurface';
export { buildCssLinearGradient } from './cssLinearGradient';
export { filterColors, raisedFilterTokens } from './filter-tokens';
export { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';
export { GlassControl, type GlassControlProps } from './GlassControl';
export { GlassSurface, type GlassSurfaceProps } from './GlassSurface';
export { LayeredStateIllustration } from './LayeredStateIllustration';
export { LinearGradient, type LinearGradientProps } from './LinearGradient';
export * from './raisedButtonTokens';
export * from './surfaceTokens';
export { TABLET_BREAKPOINT, useIsTablet } from './useIsTablet';
export { useRaisedFace } from './useRaisedFace';

export {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  ActionMenuSheet,
  type ActionMenuAction,
  type ActionMenuSheetProps,
} from './action-menu-sheet';
export { FavoriteCtaButton, type FavoriteCtaButtonProps } from './FavoriteCtaButton';
export { FavoriteIconButton, type FavoriteIconButtonProps } from './FavoriteIconButton';
export { GlassPill, type GlassPillProps } from './GlassPill';
export { HeartBreak } from './HeartBreak';
export { HeartBurst } from './HeartBurst';
export { IconAction, type IconActionProps } from './icon-action';
export { BRAND_ACCENTS, BrandAction, type BrandActionProps } from './popup/brand-action';
export { CelebrationBackdrop } from './popup/celebration-backdrop';
export {
  CELEBRATION_HERO_SIZE,
  CELEBRATION_RAYS_SIZE,
  CelebrationHero,
  type CelebrationHeroProps,
} from './popup/celebration-hero';
export {
  CelebrationOverlay,
  type CelebrationHandle,
  type CelebrationOverlayProps,
} from './popup/celebration-overlay';
export { PopupSurface, type PopupSurfaceProps } from './popup/popup-surface';
export { popupTokens } from './popup/popup-tokens';
export {
  PromptDialog,
  PromptDialogContent,
  PromptDialogLayout,
  type PromptDialogContentProps,
  type PromptDialogLayoutProps,
  type PromptDialogProps,
} from './popup/prompt-dialog';
export { PrimaryAction, type PrimaryActionProps } from './primary-action';
export { PromoCodeAction, type PromoCodeActionProps } from './PromoCodeAction';
export { RadioCard, type RadioCardProps } from './radio-card';
export { SectionHeader, type SectionHeaderProps } from './SectionHeader';
export { SheetHeader } from './SheetHeader';
export { SheetTextInput } from './SheetTextInput';
export { TextLink } from './TextLink';
export { ToggleSwitch, type ToggleSwitchProps } from './ToggleSwitch';
export { useModalDismissAction } from './useModalDismissAction';
export { VerificationIcon, type VerificationStatus } from './VerificationIcon';
