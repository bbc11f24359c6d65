import { useTranslations } from 'use-intl';

import { SlidersHorizontalIcon } from '../firstIcons';
import { GamifiedCTAButton } from '../GamifiedCTAButton';
import { IconAction } from '../icon-action';
import {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from '../interactiveIcon';

export const ALL_FILTERS_BUTTON_SIZE = 40;

interface AllFiltersButtonProps {
  onPress: () => void;
  size?: number;
  variant?: 'orange' | 'neutral';
  /** In place of the usual name. */
  accessibilityLabel?: string;
  testID?: string;
}

/** Opens the sheet with all filters. */
export function AllFiltersButton({
  size = ALL_FILTERS_BUTTON_SIZE,
  variant = 'orange',
  ...props
}: AllFiltersButtonProps) {
  const t = useTranslations('components.filters');
  const pressProps = { accessibilityLabel: t('allFilters'), hitSlop: 8, ...props };

  if (variant === 'neutral') {
    return (
      <IconAction {...pressProps} size={size}>
        <SlidersHorizontalIcon
          size={INTERACTIVE_ICON_SIZE}
          color={INTERACTIVE_ICON_COLOR}
          strokeWidth={INTERACTIVE_ICON_STROKE_WIDTH}
        />
      </IconAction>
    );
  }
  return (
    <GamifiedCTAButton
      {...pressProps}
      variant="orange"
      borderRadius={size / 2}
      pressRetentionOffset={72}
      style={{ width: size }}
      contentStyle={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}
    >
      <SlidersHorizontalIcon size={Math.round(size * 0.44)} color="#FFFFFF" />
    </GamifiedCTAButton>
  );
}
