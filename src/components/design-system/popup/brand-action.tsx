import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { AppText } from '../AppText';
import { GamifiedCTAButton } from '../GamifiedCTAButton';
import { actionContentStyles, type ActionContentSize } from '../raisedButtonTokens';

/** The raised button's colours for outside brands. */
export const BRAND_ACCENTS = {
  trustpilot: { faceColor: '#00b67a', lipColor: '#005128' },
} as const;

export interface BrandActionProps {
  label: string;
  onPress?: () => void;
  accent: keyof typeof BRAND_ACCENTS;
  size?: ActionContentSize;
  leadingIcon?: ReactNode;
  disabled?: boolean;
  testID?: string;
}

/** A call to action in the colours of an outside brand. */
export function BrandAction({
  label,
  onPress,
  accent,
  size = 'medium',
  leadingIcon,
  disabled = false,
  testID,
}: BrandActionProps) {
  return (
    <GamifiedCTAButton
      {...BRAND_ACCENTS[accent]}
      borderWidth={0}
      contentStyle={actionContentStyles[size]}
      disabled={disabled}
      onPress={onPress}
      accessibilityLabel={label}
      testID={testID}
    >
      {leadingIcon}
      <AppText style={styles.label}>{label}</AppText>
    </GamifiedCTAButton>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, minWidth: 0, fontWeight: '700', color: '#ffffff', textAlign: 'center' },
});
