import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText } from '../AppText';
import { filterColors } from '../filter-tokens';
import { GamifiedCTAButton } from '../GamifiedCTAButton';
import { greys } from '../greys';
import { CheckIcon } from '../icons';
import { ORANGE_CTA_FACE } from '../raisedButtonTokens';
import { tints } from '../tints';

interface FilterOptionCardProps {
  label: string;
  selected?: boolean;
  onPress?: () => void;
  /** An icon or a brand's mark; a compact card has no room for it. */
  leading?: ReactNode;
  disabled?: boolean;
  accessibilityLabel?: string;
  density?: 'default' | 'compact' | 'inline';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const SELECTED = {
  faceColor: '#FFF1E6',
  lipColor: '#F1C4A1',
  borderColor: ORANGE_CTA_FACE,
  borderWidth: 1.5,
};
const IDLE = {
  faceColor: filterColors.idleFace,
  lipColor: filterColors.idleLip,
  borderColor: filterColors.idleBorder,
  borderWidth: 1,
};

/** One of several choices that can be on together. A check says so, not the colour alone. */
export function FilterOptionCard({
  label,
  selected = false,
  leading,
  accessibilityLabel,
  density = 'default',
  ...props
}: FilterOptionCardProps) {
  const check = selected && <CheckIcon size={13} color={tints.strongOrange} />;
  const text = (
    <AppText
      size="sm"
      numberOfLines={density === 'inline' ? 1 : 2}
      style={[
        styles.label,
        density === 'inline' ? styles.filling : styles.centered,
        { color: selected ? '#9A3412' : greys.ink },
      ]}
    >
      {label}
    </AppText>
  );

  return (
    <GamifiedCTAButton
      {...props}
      {...(selected ? SELECTED : IDLE)}
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel ?? label}
      accessibilityState={{ checked: selected }}
      borderRadius={density === 'default' ? 22 : 16}
      contentStyle={[styles.content, styles[density]]}
    >
      {density === 'default' ? (
        <>
          {leading && <View style={styles.leadingSlot}>{leading}</View>}
          <View style={styles.labelSlot}>{text}</View>
          {check && <View style={styles.cornerCheck}>{check}</View>}
        </>
      ) : (
        <>
          {density === 'inline' && leading}
          {text}
          {check}
        </>
      )}
    </GamifiedCTAButton>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  default: { minHeight: 104, padding: 10 },
  compact: { flexDirection: 'row', minHeight: 52, paddingHorizontal: 8, gap: 4 },
  inline: { flexDirection: 'row', minHeight: 52, paddingHorizontal: 12, gap: 10 },
  leadingSlot: { height: 44, justifyContent: 'center' },
  labelSlot: { height: 36, justifyContent: 'center' },
  label: { fontWeight: '600', lineHeight: 18 },
  centered: { flexShrink: 1, textAlign: 'center' },
  filling: { flex: 1, textAlign: 'left' },
  cornerCheck: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tints.paleOrange,
  },
});
