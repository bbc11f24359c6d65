import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { AppText } from './AppText';
import { GamifiedCTAButton } from './GamifiedCTAButton';
import { greys } from './greys';
import { actionContentStyles, type ActionContentSize, type GamifiedCTAVariant } from './raisedButtonTokens';

export interface PrimaryActionProps {
  label: string;
  onPress?: () => void;
  size?: ActionContentSize;
  variant?: GamifiedCTAVariant;
  loading?: boolean;
  /** Shown and spoken in place of the label while loading. */
  loadingLabel?: string;
  disabled?: boolean;
  leadingIcon?: ReactNode;
  testID?: string;
}

/** The main labelled button of a screen or dialog. While loading it is dimmed, busy and takes no press. */
export function PrimaryAction({
  label,
  onPress,
  size = 'default',
  variant = 'black',
  loading = false,
  loadingLabel,
  disabled = false,
  leadingIcon,
  testID,
}: PrimaryActionProps) {
  const text = (loading && loadingLabel) || label;
  const color = variant === 'white' || variant === 'neutral' ? greys.ink : '#ffffff';
  return (
    <GamifiedCTAButton
      variant={variant}
      contentStyle={actionContentStyles[size]}
      disabled={disabled || loading}
      onPress={onPress}
      accessibilityLabel={text}
      accessibilityState={{ busy: loading }}
      accessibilityLiveRegion={loading ? 'polite' : 'none'}
      testID={testID}
    >
      {loading ? <ActivityIndicator size="small" color={color} /> : leadingIcon}
      <AppText size={size === 'small' ? 'sm' : 'base'} style={[styles.label, { color }]}>
        {text}
      </AppText>
    </GamifiedCTAButton>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, minWidth: 0, fontWeight: '700', textAlign: 'center' },
});
