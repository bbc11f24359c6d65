import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native';

import { AppText } from '@/components/design-system/AppText';

interface PercentageBadgeProps {
  percentage: number;
  isLineThrough?: boolean;
  size?: 'sm' | 'md' | 'lg';
  style?: StyleProp<TextStyle>;
  onLayout?: TextProps['onLayout'];
}

const TEXT_SIZES = { sm: 'xs', md: 'sm', lg: 'xl' } as const;

/** The red pill with a deal's discount. */
export const PercentageBadge = memo(function PercentageBadge({
  percentage,
  isLineThrough = false,
  size = 'md',
  style,
  onLayout,
}: PercentageBadgeProps) {
  return (
    <AppText
      size={TEXT_SIZES[size]}
      onLayout={onLayout}
      style={[styles.pill, styles[size], isLineThrough && styles.lineThrough, style]}
    >
      {`-${Math.round(percentage)}%`}
    </AppText>
  );
});

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    borderRadius: 9999,
    borderWidth: 1,
    borderColor: '#9F1239',
    backgroundColor: '#e11d48',
    boxShadow: '0px 2px 4px rgba(225, 29, 72, 0.25)',
    color: '#FFFFFF',
    fontWeight: '500',
    letterSpacing: 0.25,
  },
  sm: { paddingHorizontal: 8.75, paddingVertical: 3.5 },
  md: { paddingHorizontal: 10.5, paddingVertical: 3.5 },
  lg: { paddingHorizontal: 12.25, paddingVertical: 5.25 },
  lineThrough: { opacity: 0.5, textDecorationLine: 'line-through' },
});
