import { useFocusEffect } from 'expo-router';
import { type PropsWithChildren, useCallback, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { BrandTile } from '@/components/brands/BrandTile';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { brandGradientStops, isColorDark } from '@/components/design-system/colors';
import { FavoriteCtaButton } from '@/components/design-system/FavoriteCtaButton';
import { ChevronLeft } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useFilters } from '@/hooks/useFilters';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import { slugifyBrandName } from '@korvanta/utils/deals/slugifyBrandName';

import { SearchBar } from '../SearchBar';
import { useSearchPlaceholder } from '../useSearchPlaceholder';
import { type SearchRoute, WHITE } from './searchRoute';
import { useResultsNavigation } from './useResultsNavigation';
import type { SearchQuery } from './useSearchQuery';

export const RESULTS_COLUMN = { width: '100%', maxWidth: 920, alignSelf: 'center' } as const;

const DARK_BELOW = 0.65;
/** A screen that is still coming in, or a list that is still shrinking, would take the focus away again. */
const FOCUS_DELAY_MS = 150;

interface Props {
  route: SearchRoute;
  search: SearchQuery;
}

/** The way back and the search field; for a brand on its colour, with its name and its heart. */
export function SearchHeader({ route, search }: Props) {
  const { brandName, brandSlug, color } = route;
  const { top } = useSafeAreaInsets();
  const isDark = isColorDark(color, DARK_BELOW);
  const ink = isDark ? '#fff' : '#000';
  useStatusBarStyle(isDark ? 'light' : 'dark');

  return (
    <LinearGradient
      colors={brandName && color !== WHITE ? brandGradientStops(color) : [color, color]}
      style={{ paddingTop: top }}
      testID="search-header"
    >
      <HeaderRow ink={ink}>
        <SearchField route={route} search={search} />
      </HeaderRow>
      {!!brandName && (
        <View style={[RESULTS_COLUMN, styles.brand]}>
          <BrandTile brandName={brandName} slug={brandSlug} size={52} framed />
          <AppText
            accessibilityRole="header"
            size="3xl"
            numberOfLines={1}
            style={[styles.name, { color: ink }]}
          >
            {brandName}
          </AppText>
          <FavoriteCtaButton
            type="brand"
            slug={brandSlug || slugifyBrandName(brandName)}
            name={brandName}
            iconOnly
          />
        </View>
      )}
    </LinearGradient>
  );
}

export function HeaderRow({ ink, children }: PropsWithChildren<{ ink: string }>) {
  const t = useTranslations('common');
  const { goBack } = useResultsNavigation();
  return (
    <View style={[RESULTS_COLUMN, styles.row]}>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('goBack')}
        hitSlop={10}
        onPress={goBack}
        testID="search-back-button"
      >
        <ChevronLeft size={24} color={ink} />
      </AppPressable>
      <View style={styles.field}>{children}</View>
    </View>
  );
}

/** Holds what is being typed, so that typing draws nothing else. Otherwise it shows the list's query. */
function SearchField({ route, search }: Props) {
  const placeholder = useSearchPlaceholder(route);
  const { searchQuery } = useFilters().values;
  const { goBack } = useResultsNavigation();
  const field = useRef<TextInput>(null);
  const owesFocus = useRef(route.autoFocus);
  const [draft, setDraft] = useState<string | null>(null);
  const [knownSearches, setKnownSearches] = useState(search.searches);
  if (search.searches !== knownSearches) {
    setKnownSearches(search.searches);
    setDraft(null);
  }

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => {
        if (owesFocus.current) field.current?.focus();
        else if (!field.current?.isFocused()) Keyboard.dismiss();
        owesFocus.current = false;
      }, FOCUS_DELAY_MS);
      return () => clearTimeout(timer);
    }, []),
  );

  function changeText(text: string) {
    setDraft(text);
    if (text.trim() || !(searchQuery || search.submitted)) return;
    search.replaceQuery('');
    setTimeout(() => field.current?.focus(), FOCUS_DELAY_MS);
  }

  return (
    <SearchBar
      ref={field}
      value={draft ?? search.submitted ?? searchQuery}
      onChangeText={changeText}
      onSearch={(text) => search.submit(text) && setDraft(null)}
      onCancel={goBack}
      placeholder={placeholder}
      autoFocus={route.autoFocus}
      isLoading={search.submitted !== null}
      noOuterPadding
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, paddingVertical: 8 },
  field: { flex: 1 },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, paddingTop: 4 },
  name: { flex: 1, fontWeight: '800' },
});
