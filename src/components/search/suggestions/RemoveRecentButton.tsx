import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { greys } from '@/components/design-system/greys';
import { X } from '@/components/design-system/icons';
import { changePlace } from '@/lib/navigation/doublePress';

interface Props {
  query: string;
  size: number;
  hitSlop: number;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

export function RemoveRecentButton({ query, size, onPress, ...button }: Props) {
  const t = useTranslations('components.layout.searchDiscovery');

  function remove() {
    // The next search comes to stand here.
    changePlace();
    onPress();
  }

  return (
    <AppPressable
      {...button}
      accessibilityRole="button"
      accessibilityLabel={t('removeRecent', { query })}
      onPress={remove}
    >
      <X size={size} color={greys.muted} />
    </AppPressable>
  );
}
