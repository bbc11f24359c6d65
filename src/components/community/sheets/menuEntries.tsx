import {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  type ActionMenuAction,
} from '@/components/design-system/action-menu-sheet';
import type { IconComponent } from '@/components/design-system/icons';

/** Makes the rows of one menu, whose test ids share their start. */
export const menuEntries =
  (testIDPrefix: string) =>
  (
    key: string,
    label: string,
    Icon: IconComponent,
    onPress: () => void,
    destructive = false,
  ): ActionMenuAction => {
    const color = destructive ? ACTION_MENU_DESTRUCTIVE_COLOR : ACTION_MENU_ICON_COLOR;
    const icon = <Icon size={ACTION_MENU_ICON_SIZE} color={color} />;
    return { key, label, icon, onPress, destructive, testID: `${testIDPrefix}-${key}` };
  };
