import { TabTrigger, useTabTrigger } from 'expo-router/ui';
import { useEffect, useState } from 'react';

import { subscribeRevylTabBurst } from '@/lib/revyl/tabBurst';

import { ClassicTabBar } from './ClassicTabBar';
import { ClassicTabButton } from './ClassicTabButton';
import { createTabSwitcher } from './createTabSwitcher';
import { getTabLabelSize } from './tabBarMetrics';
import { tabFromPathname } from './tabNavigationGate';
import type { TabBarItem } from './tabs';

interface TabBarSectionProps {
  items: readonly TabBarItem[];
  pathname: string;
  hidden?: boolean;
}

/** The visible bar. A tab keeps its place: switching to it never takes its stack back to the root. */
export function TabBarSection({ items, pathname, hidden = false }: TabBarSectionProps) {
  const { switchTab } = useTabTrigger({ name: 'home' });
  const [switcher] = useState(createTabSwitcher);

  useEffect(() => {
    switcher.commit({
      currentTab: tabFromPathname(pathname),
      switchTab: (tab) => switchTab(tab, { resetOnFocus: false }),
    });
  }, [switcher, pathname, switchTab]);

  useEffect(() => {
    const stopBursts = subscribeRevylTabBurst(switcher.press);
    return () => {
      stopBursts();
      switcher.stop();
    };
  }, [switcher]);

  if (hidden) return null;
  const labelSize = getTabLabelSize(items.map((item) => item.label));
  return (
    <ClassicTabBar>
      {items.map((item, index) => (
        <TabTrigger
          key={item.name}
          name={item.name}
          asChild
          accessibilityRole="tab"
          accessibilityLabel={item.accessibilityLabel}
          testID={item.testID}
          onPress={(event) => {
            event.preventDefault();
            switcher.press(item.name);
          }}
        >
          <ClassicTabButton item={item} index={index} labelSize={labelSize} />
        </TabTrigger>
      ))}
    </ClassicTabBar>
  );
}
