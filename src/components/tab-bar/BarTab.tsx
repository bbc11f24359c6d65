import { TabTrigger } from 'expo-router/ui';
import type { ReactElement } from 'react';

import { forgetPress } from '@/lib/navigation/doublePress';
import { TAB_ROLE } from '@/lib/platform/keyboard-and-reader/tabRole';

import type { TabBarItem, TabName } from './tabs';

interface Props {
  item: TabBarItem;
  onSelect: (tab: TabName) => void;
  /** The button as its bar draws it. */
  children: ReactElement;
}

/** A tab of a bar. The bar handles its press, not the navigator. */
export function BarTab({ item, onSelect, children }: Props) {
  return (
    <TabTrigger
      name={item.name}
      asChild
      accessibilityRole={TAB_ROLE}
      accessibilityLabel={item.accessibilityLabel}
      testID={item.testID}
      onPress={(event) => {
        event.preventDefault();
        forgetPress();
        onSelect(item.name);
      }}
    >
      {children}
    </TabTrigger>
  );
}
