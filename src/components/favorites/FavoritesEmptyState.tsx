import { ContentState } from '@/components/design-system/ContentState';

import { FAVORITES_EXPANDED_HEADER_HEIGHT } from './FavoritesScreenHeader';

interface FavoritesEmptyStateProps {
  title: string;
  body: string;
  ctaLabel: string;
  onCtaPress: () => void;
  variant?: 'default' | 'brands';
  topChromeHeight?: number;
}

export function FavoritesEmptyState({
  title,
  body,
  ctaLabel,
  onCtaPress,
  variant = 'default',
  topChromeHeight = FAVORITES_EXPANDED_HEADER_HEIGHT,
}: FavoritesEmptyStateProps) {
  return (
    <ContentState
      kind="empty"
      placement="screen"
      title={title}
      description={body}
      action={{ label: ctaLabel, onPress: onCtaPress }}
      visualVariant={variant === 'brands' ? 'brands' : 'empty'}
      topChromeHeight={topChromeHeight}
      testID="favorites-empty-state"
    />
  );
}
