// The kit's list of contents, to be read and not imported: take each thing from the file that defines it.

// Text
export { AlertText } from './AlertText';
export { AppText, type AppTextProps, type AppTextSize } from './AppText';
export {
  APP_FONT_FAMILIES,
  APP_FONT_METRICS,
  getAppFontFaceStyle,
  getTextOpticalCenterOffset,
} from './typography';
export { useAppFonts } from './useAppFonts';
export { TypewriterText } from './TypewriterText';

// Buttons: PrimaryAction for the main step, RetailerAction to the store, BrandAction in a brand's colour,
// IconAction for an icon alone, TextLink for a quiet way, AppButton in tools and plain forms.
export { PrimaryAction, type PrimaryActionProps } from './primary-action';
export { RetailerAction, type RetailerActionProps } from './RetailerAction';
export { BRAND_ACCENTS, BrandAction, type BrandActionProps } from './popup/brand-action';
export { IconAction, type IconActionProps } from './icon-action';
export { TextLink } from './TextLink';
export { AppButton, type AppButtonProps } from './AppButton';
export { PromoCodeAction, type PromoCodeActionProps } from './PromoCodeAction';
export { FavoriteCtaButton, type FavoriteCtaButtonProps } from './FavoriteCtaButton';
export { FavoriteIconButton, type FavoriteIconButtonProps } from './FavoriteIconButton';

// What buttons of one's own are made of
export { AppPressable } from './AppPressable';
export { accessibilityStateProps } from './accessibilityStateProps';
export { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';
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
export { useRaisedFace } from './useRaisedFace';
export { Control, type ControlProps } from './Control';
export { GlassControl, type GlassControlProps } from './GlassControl';

// Choices and fields
export { CategoryPill, type CategoryPillProps } from './CategoryPill';
export { GlassPill, type GlassPillProps } from './GlassPill';
export { RadioCard, type RadioCardProps } from './radio-card';
export { ToggleSwitch, type ToggleSwitchProps } from './ToggleSwitch';
export { GlassSegmentedControl, type GlassSegmentedControlProps } from './glass/GlassSegmentedControl';
export { AppTextInput } from './AppTextInput';
export { SheetTextInput } from './SheetTextInput';
export type { AppTextInputProps } from './textFieldProps';

// Sheets
export { AppBottomSheet, type AppBottomSheetProps } from './sheet/AppBottomSheet';
export { RouteBottomSheet, type RouteBottomSheetRef } from './sheet/RouteBottomSheet';
export { SheetHeader } from './SheetHeader';
export {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  ActionMenuSheet,
  type ActionMenuAction,
  type ActionMenuSheetProps,
} from './action-menu-sheet';

// Dialogs, celebrations and toasts
export { AppModal, type AppModalProps } from './AppModal';
export {
  PromptDialog,
  PromptDialogContent,
  PromptDialogLayout,
  type PromptDialogContentProps,
  type PromptDialogLayoutProps,
  type PromptDialogProps,
} from './popup/prompt-dialog';
export { PopupSurface, type PopupSurfaceProps } from './popup/popup-surface';
export { popupTokens } from './popup/popup-tokens';
export { useModalDismissAction } from './useModalDismissAction';
export {
  CelebrationOverlay,
  type CelebrationHandle,
  type CelebrationOverlayProps,
} from './popup/celebration-overlay';
export { CelebrationBackdrop } from './popup/celebration-backdrop';
export {
  CELEBRATION_HERO_SIZE,
  CELEBRATION_RAYS_SIZE,
  CelebrationHero,
  type CelebrationHeroProps,
} from './popup/celebration-hero';
export { showToast, ToastViewport, type ShowToastOptions } from './toast';

// Loading, empty and failed
export { SkeletonLoader } from './SkeletonLoader';
export { ProfileSkeleton } from './ProfileSkeleton';
export { ContentState, type ContentStateProps } from './ContentState';
export { LayeredStateIllustration } from './LayeredStateIllustration';
export { AppEmptyState, type AppEmptyStateProps } from './empty-states/AppEmptyState';
export { DealsError } from './empty-states/DealsError';
export { KorvantaEmpty } from './empty-states/KorvantaEmpty';
export { KorvantaLogoSad } from './empty-states/KorvantaLogoSad';
export { SectionErrorBoundary } from './SectionErrorBoundary';

// Pages and lists
export { PageHeader } from './page-header/PageHeader';
export { RuledRows } from './RuledRows';
export { SectionHeader, type SectionHeaderProps } from './SectionHeader';
export { PagedList } from './PagedList';
export { SnapScroller } from './SnapScroller';
export { SafeAreaView } from './layout/SafeAreaView';
export { AnimatedFlashList } from './layout/AnimatedFlashList';
export { CarouselPaginationIndicator } from './layout/CarouselPaginationIndicator';
export { BrandedPullToRefresh, type BrandedPullToRefreshProps } from './pull-to-refresh/BrandedPullToRefresh';
export { TABLET_BREAKPOINT, useIsTablet } from './useIsTablet';

// Pictures and artwork. Icons are in `icons` (the app's names) and `iconRegistry` (lighter, asked for by name).
export {
  CachedImage,
  CachedImageBackground,
  type CachedImageBackgroundProps,
  type CachedImageProps,
} from './CachedImage';
export { VideoPlayerWithPoster } from './video-player/VideoPlayerWithPoster';
export { KorvantaMark } from './artwork/KorvantaMark';
export { KorvantaWordmark } from './artwork/KorvantaWordmark';
export { KORVANTA_WORDMARK_BOX, KORVANTA_WORDMARK_PATHS } from './artwork/korvantaWordmarkPaths';
export { Mascot, MASCOT_POSES, mascotAspect, type MascotPose } from './artwork/Mascot';
export { HeartBreak } from './HeartBreak';
export { HeartBurst } from './HeartBurst';
export { VerificationIcon, type VerificationStatus } from './VerificationIcon';
export {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from './interactiveIcon';

// Colours and surfaces
export { greys } from './greys';
export { Colors } from './layout/Colors';
export { brandGradientStops, isColorDark, shadeHex } from './colors';
export { filterColors, raisedFilterTokens } from './filter-tokens';
export { RAISED_SHADOW, pillTokens } from './surfaceTokens';
export { ControlSurface, type ControlSurfaceProps } from './ControlSurface';
export { GlassSurface, type GlassSurfaceProps } from './GlassSurface';
export { BLUR_BACKDROP_INK, BlurBackdrop } from './BlurBackdrop';
export { FilterGlassBackdrop, type FilterGlassBackdropProps } from './glass/FilterGlassBackdrop';
export { PinnedGlassBackdrop, type PinnedGlassBackdropProps } from './glass/PinnedGlassBackdrop';
export { LinearGradient, type LinearGradientProps } from './LinearGradient';
export {
  expoGradientFromJSON,
  linearGradientFromColors,
  parseLinearGradient,
  stringifyLinearGradient,
  type LinearGradientSpec,
} from './gradients';
export { buildCssLinearGradient } from './cssLinearGradient';

// Cards and filters that live in their features
export { DealCarousel, type DealCarouselProps } from '../deal-card/DealCarousel';
export { PromoCodeDealCard, type PromoCodeDealCardProps } from '../deal-card/PromoCodeDealCard';
export { usePromoCodeRevealController } from '../deal-card/usePromoCodeRevealController';
export { FilterOptionCard } from './filters/filter-option-card';
export {
  FILTER_ROW_GAP,
  FILTER_ROW_GUTTER,
  FILTER_ROW_INSET_Y,
  FilterRow,
  FilterRowItem,
} from './filters/filter-row';
export {
  FilterSheet,
  FilterSheetPills,
  FilterSheetSection,
  FilterSheetToggles,
} from './filters/filter-sheet';
export { FilterPill } from './filters/FilterPill';
export { QuickFilterBar } from './filters/quick-filter-bar';
export { CommunityPostCard, type CommunityPostCardProps } from '../community/CommunityPostCard';
export { BlogFeaturedCard } from '../blog/BlogFeaturedCard';
export { BlogPostCard } from '../blog/BlogPostCard';
