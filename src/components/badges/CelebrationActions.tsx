import type { ComponentType } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';

interface Action {
  label: string;
  onPress: () => void;
  testID: string;
}

interface Props {
  primary?: Action & {
    Icon: ComponentType<{ size: number; color: string }>;
    /** Its least width, in a low window and in a tall one. */
    widths: [compact: number, regular: number];
  };
  close: Action;
}

/** Windows lower than this get smaller celebrations. */
export const COMPACT_BELOW = 760;

/** The buttons under a celebrated badge. */
export function CelebrationActions({ primary, close }: Props) {
  const compact = useWindowDimensions().height < COMPACT_BELOW;
  return (
    <View style={styles.row}>
      {primary && (
        <View style={[styles.primary, { minWidth: primary.widths[compact ? 0 : 1] }]}>
          <PrimaryAction
            label={primary.label}
            onPress={primary.onPress}
            size={compact ? 'medium' : 'default'}
            leadingIcon={<primary.Icon size={compact ? 20 : 22} color="#FFFFFF" />}
            testID={primary.testID}
          />
        </View>
      )}
      <IconAction
        raised
        tone="dark"
        size={compact ? 56 : 64}
        hitSlop={{ top: 12, right: 12, bottom: 12, left: primary ? 10 : 12 }}
        accessibilityLabel={close.label}
        onPress={close.onPress}
        testID={close.testID}
      >
        <X size={compact ? 30 : 34} color="#FFFFFF" />
      </IconAction>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10.5,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  primary: { flexShrink: 1 },
});
