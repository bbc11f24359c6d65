import type { TextStyle, ViewStyle } from 'react-native';

import { Colors } from '@/components/design-system/layout/Colors';

import { ACTIVE_TAB_TINT, BOTTOM_TAB_LABEL_STYLE } from '../tabBarMetrics';

export interface GlassTabBarTheme {
  activeTint: string;
  inactiveTint: string;
  highlight: string;
  /** Laid on the glass material. */
  glassTint: string;
  /** The surface where the system has no glass. */
  solidFallback: string;
  edgeBlur: boolean;
  edgeBlurTint: 'light' | 'dark';
  edgeBlurIntensity: number;
  /** How far the blur rises above the bar. */
  edgeBlurBleed: number;
  labelStyle: TextStyle;
}

export const DEFAULT_GLASS_THEME: GlassTabBarTheme = {
  activeTint: '#FFFFFF',
  inactiveTint: '#9E9EA6',
  highlight: 'rgba(255,255,255,0.14)',
  glassTint: 'rgba(10,10,12,0.55)',
  solidFallback: 'rgba(18,18,20,0.94)',
  edgeBlur: true,
  edgeBlurTint: 'dark',
  edgeBlurIntensity: 5,
  edgeBlurBleed: 6,
  labelStyle: { fontSize: 9.5, fontWeight: '600', lineHeight: 13 },
};

export const LIGHT_GLASS_THEME: Partial<GlassTabBarTheme> = {
  activeTint: ACTIVE_TAB_TINT,
  inactiveTint: Colors.light.tabIconDefault,
  highlight: 'rgba(15,23,42,0.10)',
  glassTint: 'rgba(255,255,255,0.82)',
  solidFallback: '#FFFFFF',
  edgeBlurTint: 'light',
  edgeBlurBleed: 0,
  labelStyle: BOTTOM_TAB_LABEL_STYLE,
};

export const ANDROID_TAB_BAR_FALLBACK_STYLE: ViewStyle = {
  borderWidth: 1,
  borderColor: 'rgba(17, 24, 39, 0.14)',
  boxShadow: '0px 2px 8px rgba(17, 24, 39, 0.12)',
};
