// The kit's front door. Icons have their own: `design-system/icons` (the app's icon names) and
// `design-system/iconRegistry` (the lighter glyphs that are asked for by name); the two share names.
export { accessibilityStateProps } from './accessibilityStateProps';
export {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  ActionMenuSheet,
  type ActionMenuAction,
  type ActionMenuSheetProps,
} from './action-menu-sheet';
export { AppButton, type AppButtonProps } from './AppButton';
export { AppText, type AppTextProps, type AppTextSize } from './AppText';
export { AppTextInput } from './AppTextInput';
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
export { brandGradientStops, isColorDark, shadeHex } from './colors';
export { ContentState, type ContentStateProps } from './ContentState';
export { Control, type ControlProps } from './Control';
export { ControlSurface, type ControlSurfaceProps } from './ControlSurface';
export { buildCssLinearGradient } from './cssLinearGradient';
export { AppEmptyState, type AppEmptyStateProps } from './empty-states/AppEmptyState';
export { DealsError } from './empty-states/DealsError';
export { KorvantaEmpty } from './empty-states/KorvantaEmpty';
export { KorvantaLogoSad } from './empty-states/KorvantaLogoSad';
export { FavoriteCtaButton, type FavoriteCtaButtonProps } from './FavoriteCtaButton';
export { FavoriteIconButton, type FavoriteIconButtonProps } from './FavoriteIconButton';
export { filterColors, raisedFilterTokens } from './filter-tokens';
export { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';
export { FilterGlassBackdrop, type FilterGlassBackdropProps } from './glass/FilterGlassBackdrop';
export { GlassSegmentedControl, type GlassSegmentedControlProps } from './glass/GlassSegmentedControl';
export { PinnedGlassBackdrop, type PinnedGlassBackdropProps } from './glass/PinnedGlassBackdrop';
export { GlassControl, type GlassControlProps } from './GlassControl';
export { GlassPill, type GlassPillProps } from './GlassPill';
export { GlassSurface, type GlassSurfaceProps } from './GlassSurface';
export {
  expoGradientFromJSON,
  linearGradientFromColors,
  parseLinearGradient,
  stringifyLinearGradient,
  type LinearGradientSpec,
} from './gradients';
export { HeartBreak } from './HeartBreak';
export { HeartBurst } from './HeartBurst';
export { IconAction, type IconActionProps } from './icon-action';
export {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from './interactiveIcon';
export { LayeredStateIllustration } from './LayeredStateIllustration';
export { AnimatedFlashList } from './layout/AnimatedFlashList';
export { CarouselPaginationIndicator } from './layout/CarouselPaginationIndicator';
export { Colors } from './layout/Colors';
export { SafeAreaView } from './layout/SafeAreaView';
export { LinearGradient, type LinearGradientProps } from './LinearGradient';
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
export { ProfileSkeleton } from './ProfileSkeleton';
export { PromoCodeAction, type PromoCodeActionProps } from './PromoCodeAction';
export { BrandedPullToRefresh, type BrandedPullToRefreshProps } from './pull-to-refresh/BrandedPullToRefresh';
export { RadioCard, type RadioCardProps } from './radio-card';
export {
  type ActionContentSize,
  DARK_CTA_FACE,
  DARK_CTA_LIP,
  GAMIFIED_CTA_LIP,
  GAMIFIED_CTA_PRESS_IN_MS,
  GAMIFIED_CTA_PRESS_OUT_MS,
  GAMIFIED_CTA_RELEASE_HOLD_MS,
  GAMIFIED_CTA_VARIANTS,
  type GamifiedCTAVariant,
  NEUTRAL_CTA_FACE,
  NEUTRAL_CTA_LIP,
  ORANGE_CTA_FACE,
  ORANGE_CTA_LIP,
  WHITE_CTA_BORDER,
  WHITE_CTA_FACE,
  WHITE_CTA_LIP,
  actionContentStyles,
  getGamifiedCTAWrapperLayout,
} from './raisedButtonTokens';
export { RetailerAction, type RetailerActionProps } from './RetailerAction';
export { SectionHeader, type SectionHeaderProps } from './SectionHeader';
export { SheetFocusTrap } from './SheetFocusTrap';
export { SheetHeader } from './SheetHeader';
export { SheetTextInput } from './SheetTextInput';
export { SkeletonLoader } from './SkeletonLoader';
export { RAISED_SHADOW, pillTokens } from './surfaceTokens';
export type { AppTextInputProps } from './textFieldProps';
export { TextLink } from './TextLink';
export { showToast, ToastViewport, type ShowToastOptions } from './toast';
export { ToggleSwitch, type ToggleSwitchProps } from './ToggleSwitch';
export { TypewriterText } from './TypewriterText';
export {
  APP_FONT_FAMILIES,
  APP_FONT_METRICS,
  getAppFontFaceStyle,
  getTextOpticalCenterOffset,
} from './typography';
export { useAppFonts } from './useAppFonts';
export { TABLET_BREAKPOINT, useIsTablet } from './useIsTablet';
export { useModalDismissAction } from './useModalDismissAction';
export { useRaisedFace } from './useRaisedFace';
export { VerificationIcon, type VerificationStatus } from './VerificationIcon';
