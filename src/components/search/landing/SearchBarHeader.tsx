import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { Search, X } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { isFocusHandedOn, keepFocusProps } from '@/lib/platform/keyboard-and-reader/keepFocus';

export const LANDING_WIDTH = 800;
const FULL_SHADOW_AT = 12;

interface Props {
  query: string;
  placeholder: string;
  isFetchingSuggestions: boolean;
  /** Of the body, on which the header's shadow falls. */
  scrollY: SharedValue<number>;
  setQuery: (text: string) => void;
  setIsFocused: (isFocused: boolean) => void;
  onSubmit: () => void;
  onClose: () => void;
}

export const SearchBarHeader = memo(function SearchBarHeader({
  query,
  placeholder,
  isFetchingSuggestions,
  scrollY,
  setQuery,
  setIsFocused,
  onSubmit,
  onClose,
}: Props) {
  const t = useTranslations('components.home.llmSearchInterface');
  const common = useTranslations('common');
  const shadow = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, FULL_SHADOW_AT], [0, 1], 'clamp'),
  }));

  return (
    <View style={styles.header}>
      <Animated.View style={[styles.shadow, shadow]} />
      <View style={styles.row}>
        <View style={styles.pill}>
          <PulsingSearchIcon active={isFetchingSuggestions} />
          <AppTextInput
            autoFocus
            value={query}
            onChangeText={setQuery}
            onSubmitEditing={onSubmit}
            onFocus={() => setIsFocused(true)}
            // A shopper who goes on by the tab key is on the way to the suggestions.
            onBlur={(blur) => setIsFocused(isFocusHandedOn(blur))}
            placeholder={placeholder}
            placeholderTextColor={Colors.light.searchPlaceholder}
            accessibilityLabel={placeholder}
            returnKeyType="search"
            style={styles.field}
            testID="search-landing-input"
          />
          {!!query && (
            <AppPressable
              {...keepFocusProps}
              accessibilityRole="button"
              accessibilityLabel={t('clearSearch')}
              hitSlop={10}
              onPress={() => setQuery('')}
            >
              <X size={18} color={greys.muted} />
            </AppPressable>
          )}
        </View>
        <AppPressable {...keepFocusProps} accessibilityRole="button" hitSlop={10} onPress={onClose}>
          <AppText style={styles.cancel}>{common('cancel')}</AppText>
        </AppPressable>
      </View>
    </View>
  );
});

const PulsingSearchIcon = memo(function PulsingSearchIcon({ active }: { active: boolean }) {
  const pulses = !useReducedMotion() && active;
  const depth = useSharedValue(0);
  useEffect(() => {
    const sink = { duration: 600, easing: Easing.inOut(Easing.ease) };
    depth.set(pulses ? withRepeat(withTiming(1, sink), -1, true) : withTiming(0, { duration: 200 }));
  }, [pulses, depth]);
  const pulse = useAnimatedStyle(() => ({
    opacity: 1 - 0.65 * depth.get(),
    transform: [{ scale: 1 - 0.1 * depth.get() }],
  }));
  return (
    <Animated.View style={pulse}>
      <Search size={20} color={active ? Colors.light.tint : Colors.light.searchPlaceholder} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  header: { zIndex: 1, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: greys.line },
  shadow: { ...StyleSheet.absoluteFill, pointerEvents: 'none', boxShadow: '0 4px 8px rgba(0, 0, 0, 0.08)' },
  row: {
    width: '100%',
    maxWidth: LANDING_WIDTH,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  pill: {
    flex: 1,
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: 23,
    backgroundColor: greys.fill,
  },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: 16, color: greys.ink },
  cancel: { fontWeight: '500', color: greys.label },
});
