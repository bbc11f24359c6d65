import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { UserIcon } from '../firstIcons';
import { IconAction } from '../icon-action';

export interface HeaderButtonItem {
  /** "profile" is the built-in button to the profile; any other key is a button of the caller's own. */
  key: string;
  onPress?: () => void;
  accessibilityLabel?: string;
  /** Draws the button's content, usually an icon. */
  render?: () => ReactNode;
}

export const PROFILE_BUTTON: readonly HeaderButtonItem[] = [{ key: 'profile' }];

/** `prefix` is "lb" at the left edge and "rb" at the right one. */
export function renderHeaderButton(
  item: HeaderButtonItem,
  position: number,
  prefix: 'lb' | 'rb',
  onProfilePress: () => void,
  profileLabel: string,
  boxed: boolean,
) {
  const isProfile = item.key === 'profile';
  const button = {
    onPress: isProfile ? onProfilePress : item.onPress,
    accessibilityLabel: isProfile ? profileLabel : item.accessibilityLabel,
    children: isProfile ? <UserIcon size={20} color="#11181C" /> : item.render?.(),
  };
  const key = `${prefix}-${item.key}-${position}`;
  if (boxed) return <IconAction key={key} {...button} style={position > 0 && styles.spaced} />;
  return (
    <Pressable
      key={key}
      {...button}
      accessibilityRole="button"
      style={({ pressed }) => [styles.plain, prefix === 'rb' && styles.plainRight, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  spaced: { marginLeft: 8 },
  // Room for a finger, with the icon at the edge that the button belongs to.
  plain: { minWidth: 44, minHeight: 44, alignItems: 'flex-start', justifyContent: 'center' },
  plainRight: { alignItems: 'flex-end' },
  pressed: { opacity: 0.5 },
});
