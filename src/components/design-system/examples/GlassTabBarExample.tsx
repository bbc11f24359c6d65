import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  ANDROID_TAB_BAR_FALLBACK_STYLE,
  GlassTabBar,
  LIGHT_GLASS_THEME,
  type GlassTabBarProps,
} from '@/components/tab-bar/GlassTabBar';
import { GlassTabButton } from '@/components/tab-bar/GlassTabButton';
import { TAB_ICONS } from '@/components/tab-bar/renderTabIcon';

import { LinearGradient } from '../LinearGradient';
import { ExampleStack } from './exampleParts';

const ITEMS = [
  { label: 'Discover', renderIcon: TAB_ICONS.home },
  { label: 'News', renderIcon: TAB_ICONS.news },
  { label: 'Brands', renderIcon: TAB_ICONS.nameBrand },
  { label: 'Profile', renderIcon: TAB_ICONS.profile },
];
// Grey, for in a browser each layer of the blur makes colours stronger.
const BACKDROP = ['#E4E4E4', '#A8A8A8'];

function Stage({ height, ...bar }: GlassTabBarProps & { height: number }) {
  const [focused, setFocused] = useState(0);
  return (
    <View style={[styles.stage, { height }]}>
      <LinearGradient colors={BACKDROP} style={StyleSheet.absoluteFill} />
      <GlassTabBar
        {...bar}
        theme={LIGHT_GLASS_THEME}
        fallbackStyle={ANDROID_TAB_BAR_FALLBACK_STYLE}
        onIndexSelected={setFocused}
      >
        {ITEMS.map((item, index) => (
          <GlassTabButton
            key={item.label}
            item={item}
            index={index}
            isFocused={index === focused}
            onPress={() => setFocused(index)}
          />
        ))}
      </GlassTabBar>
    </View>
  );
}

export default function GlassTabBarExample() {
  return (
    <ExampleStack>
      <Stage height={120} testID="glass-bar" />
      <Stage
        height={260}
        testID="glass-rail"
        orientation="vertical"
        sideNavigation={{ side: 'right', width: 64 }}
      />
    </ExampleStack>
  );
}

const styles = StyleSheet.create({ stage: { alignSelf: 'stretch', borderRadius: 16, overflow: 'hidden' } });
