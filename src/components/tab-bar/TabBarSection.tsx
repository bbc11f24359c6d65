import { useTabTrigger } from 'expo-router/ui';
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { later } from '@/components/app-shell/later';
import { subscribeRevylTabBurst } from '@/lib/revyl/tabBurst';

import { BarTab } from './BarTab';
import { ClassicTabBar } from './ClassicTabBar';
import { ClassicTabButton } from './ClassicTabButton';
import { createTabSwitcher } from './createTabSwitcher';
import { getTabLabelStyle } from './tabBarMetrics';
import { tabFromPathname } from './tabNavigationGate';
import type { TabBarItem } from './tabs';

const GlassTabs = later(async () => (await import('./glass/GlassTabs')).GlassTabs);

interface TabBarSectionProps {
  items: readonly TabBarItem[];
  pathname: string;
  hidden?: boolean;
  /** "duo" is the glass bar as a rail at the window's side. */
  variant?: 'classic' | 'glass' | 'duo';
}

/** The visible bar. A tab keeps its place: switching to it never takes its stack back to the root. */
export function TabBarSection({ items, pathname, hidden = false, variant = 'classic' }: TabBarSectionProps) {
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

  const { width } = useWindowDimensions();
  if (hidden) return null;
  if (variant !== 'classic')
    return <GlassTabs items={items} isRail={variant === 'duo'} onSelect={switcher.press} />;
  const labelStyle = getTabLabelStyle(
    items.map((item) => item.label),
    width,
  );
  return (
    <ClassicTabBar>
      {items.map((item, index) => (
        <BarTab key={item.name} item={item} onSelect={switcher.press}>
          <ClassicTabButton item={item} index={index} labelStyle={labelStyle} />
        </BarTab>
      ))}
    </ClassicTabBar>
  );
}
