import { BarTab } from '../BarTab';
import { GlassTabBar } from '../GlassTabBar';
import { GlassTabButton } from '../GlassTabButton';
import type { TabBarItem, TabName } from '../tabs';
import { ANDROID_TAB_BAR_FALLBACK_STYLE, LIGHT_GLASS_THEME } from './theme';

interface Props {
  items: readonly TabBarItem[];
  isRail: boolean;
  onSelect: (tab: TabName) => void;
}

/** The app's tabs in the glass bar. */
export function GlassTabs({ items, isRail, onSelect }: Props) {
  return (
    <GlassTabBar
      testID={isRail ? 'duo-tab-rail' : undefined}
      orientation={isRail ? 'vertical' : 'horizontal'}
      theme={LIGHT_GLASS_THEME}
      fallbackStyle={ANDROID_TAB_BAR_FALLBACK_STYLE}
      onIndexSelected={(index) => items[index] && onSelect(items[index].name)}
    >
      {items.map((item, index) => (
        <BarTab key={item.name} item={item} onSelect={onSelect}>
          <GlassTabButton item={item} index={index} />
        </BarTab>
      ))}
    </GlassTabBar>
  );
}
