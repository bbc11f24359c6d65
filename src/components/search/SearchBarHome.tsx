import { router, useFocusEffect, useNavigationContainerRef } from 'expo-router';
import { memo, useCallback, useMemo, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { SearchIcon } from '@/components/design-system/firstIcons';
import { GlassControl } from '@/components/design-system/GlassControl';
import { greys } from '@/components/design-system/greys';
import {
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from '@/components/design-system/interactiveIcon';
import { Colors } from '@/components/design-system/layout/Colors';
import { useReducedMotion } from '@/hooks/useReducedMotion';

import { AnimatedPlaceholder } from './AnimatedPlaceholder';
import { clearPendingSearchTransitionFrame, setPendingSearchTransitionFrame } from './searchTransitionFrame';

export const SEARCH_BAR_HOME_HEIGHT = 46;
export const SEARCH_BAR_PLACEHOLDER_FONT_SIZE = 16;

const PRESSED_SCALE = 0.985;
const LINE_HEIGHT = 22;

interface SearchBarHomeProps {
  noOuterPadding?: boolean;
  isVisible?: boolean;
  /** In place of the changing examples. */
  staticPlaceholder?: string;
  /** Shown if the full placeholder does not fit. */
  shortPlaceholder?: string;
  centerStaticPlaceholder?: boolean;
  glass?: boolean;
  elevated?: boolean;
  /** In place of opening the search; it must leave the screen too, as the pill takes one press for each visit. */
  onPress?: () => void;
}

/** Looks like a search field, and opens the search. */
export const SearchBarHome = memo(function SearchBarHome({
  noOuterPadding = false,
  isVisible = true,
  staticPlaceholder,
  shortPlaceholder,
  centerStaticPlaceholder = false,
  glass = false,
  elevated = true,
  onPress = openSearch,
}: SearchBarHomeProps) {
  const t = useTranslations('common');
  const navigation = useNavigationContainerRef();
  const reducedMotion = useReducedMotion();
  const pill = useRef<View>(null);
  const isLeaving = useRef(false);
  const scale = useSharedValue(1);
  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  useFocusEffect(
    useCallback(() => {
      isLeaving.current = false;
    }, []),
  );

  function leave() {
    if (!navigation.isReady() || isLeaving.current) return;
    isLeaving.current = true;
    if (reducedMotion || !pill.current) {
      clearPendingSearchTransitionFrame();
      return onPress();
    }
    pill.current.measureInWindow((x, y, width, height) => {
      setPendingSearchTransitionFrame({ x, y, width, height });
      onPress();
    });
  }

  if (!isVisible) return null;
  const press = {
    accessibilityRole: 'button' as const,
    accessibilityLabel: staticPlaceholder || t('searchEllipsis'),
    onPress: leave,
    onPressIn: () => scale.set(reducedMotion ? 1 : withTiming(PRESSED_SCALE, { duration: 90 })),
    onPressOut: () => scale.set(withSpring(1, { overshootClamping: true })),
  };
  const content = (
    <PillContent text={staticPlaceholder} short={shortPlaceholder} isCentered={centerStaticPlaceholder} />
  );

  return (
    <View testID="home-search-button" style={!noOuterPadding && styles.margin}>
      <Animated.View ref={pill} collapsable={false} style={scaled}>
        {glass ? (
          <GlassControl
            {...press}
            elevated={elevated}
            borderRadius={SEARCH_BAR_HOME_HEIGHT / 2}
            style={styles.glass}
            contentStyle={[styles.content, styles.glass]}
          >
            {content}
          </GlassControl>
        ) : (
          <Pressable {...press} style={[styles.content, styles.plain]}>
            {content}
          </Pressable>
        )}
      </Animated.View>
    </View>
  );
});

function openSearch() {
  router.push('/search-landing');
}

interface PillContentProps {
  text?: string;
  short?: string;
  isCentered: boolean;
}

function PillContent({ text, short, isCentered }: PillContentProps) {
  const t = useTranslations('components.home.llmSearchInterface');
  const examples = useMemo(() => {
    const terms: unknown = t.raw('exampleQueries');
    return Array.isArray(terms) ? (terms as string[]) : [];
  }, [t]);

  return (
    <>
      <SearchIcon
        size={INTERACTIVE_ICON_SIZE}
        strokeWidth={INTERACTIVE_ICON_STROKE_WIDTH}
        color={Colors.light.searchPlaceholder}
      />
      <View style={text && isCentered ? styles.band : styles.area}>
        {text ? (
          <WholePlaceholder text={text} short={short} isCentered={isCentered} />
        ) : (
          <AnimatedPlaceholder
            exampleQueries={examples}
            searchPrefix=""
            isVisible
            fontSize={SEARCH_BAR_PLACEHOLDER_FONT_SIZE}
          />
        )}
      </View>
    </>
  );
}

/**
 * The text where it fits, and the short one, else a plain "Search...", where it would be cut. Nothing is measured:
 * a text that is too wide wraps out of sight, which leaves its line to the other.
 */
function WholePlaceholder({ text, short, isCentered }: PillContentProps & { text: string }) {
  const t = useTranslations('common');
  return (
    <View style={styles.line}>
      <View aria-hidden style={styles.fallback}>
        <View style={[styles.fallbackLine, isCentered && styles.centered]}>
          <AppText numberOfLines={1} style={[styles.text, styles.giving]}>
            {short || t('searchEllipsis')}
          </AppText>
          {isCentered && <View style={styles.balance} />}
        </View>
      </View>
      <View style={[styles.whole, isCentered && styles.centered]}>
        <AppText numberOfLines={1} style={styles.text}>
          {text}
        </AppText>
        {isCentered && <View style={styles.balance} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  margin: { paddingHorizontal: 14, paddingVertical: 7 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 14 },
  glass: { height: SEARCH_BAR_HOME_HEIGHT },
  plain: {
    minHeight: SEARCH_BAR_HOME_HEIGHT,
    borderRadius: 9999,
    borderWidth: 1,
    borderColor: greys.line,
    backgroundColor: '#fff',
    boxShadow: '0px 2px 8px rgba(15, 23, 42, 0.06)',
  },
  area: { flex: 1, minHeight: 34, justifyContent: 'center' },
  band: {
    ...StyleSheet.absoluteFill,
    left: SEARCH_BAR_HOME_HEIGHT,
    right: 14,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  line: { height: LINE_HEIGHT, flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden' },
  fallback: { width: 1, height: LINE_HEIGHT, flexGrow: 1, overflow: 'hidden' },
  fallbackLine: { position: 'absolute', left: 1, right: 0, flexDirection: 'row' },
  giving: { flexShrink: 1 },
  whole: { flexDirection: 'row', flexGrow: 100_000 },
  text: { lineHeight: LINE_HEIGHT, fontWeight: '500', color: Colors.light.searchPlaceholder },
  centered: { justifyContent: 'center' },
  // Mirrors the glass at the left, as far as the text leaves room.
  balance: { maxWidth: SEARCH_BAR_HOME_HEIGHT - 14, flexGrow: 1 },
});
