import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { FilterRow } from '@/components/design-system/filters/filter-row';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';

/** Two lines of raised pills, with the space between and around them. */
const COLLAPSED_HEIGHT = 104;

export interface SubcategoryChoicesProps {
  subcategories?: readonly string[];
  activeSubcategories: readonly string[];
  onSubcategoryChange: (activeSubcategories: string[]) => void;
  surface?: 'default' | 'transparent';
  layout?: 'row' | 'wrap';
  compactTopSpacing?: boolean;
}

/** Pills of which at most one is chosen. */
export function SubcategoryChoices({
  subcategories,
  activeSubcategories,
  onSubcategoryChange,
  surface = 'default',
  layout = 'row',
  compactTopSpacing = false,
}: SubcategoryChoicesProps) {
  if (!subcategories?.length) return null;
  const wraps = layout === 'wrap';

  function pillOf(name: string, disabled = false) {
    const isChosen = activeSubcategories.includes(name);
    return (
      <FilterPill
        key={name}
        label={name}
        raised={wraps}
        disabled={disabled}
        state={isChosen ? 'selected' : 'idle'}
        action={isChosen ? 'clear' : 'toggle'}
        onPress={() => onSubcategoryChange(isChosen ? [] : [name])}
        testID={wraps ? `subcategory-choice-${name}` : undefined}
      />
    );
  }

  return (
    <View testID="subcategory-filter" style={surface === 'default' && styles.band}>
      {wraps ? (
        <WrappedPills names={subcategories} pillOf={pillOf} />
      ) : (
        <FilterRow insetY={compactTopSpacing ? 0 : undefined}>
          {subcategories.map((name) => pillOf(name))}
        </FilterRow>
      )}
    </View>
  );
}

interface WrappedPillsProps {
  names: readonly string[];
  pillOf: (name: string, disabled: boolean) => ReactElement;
}

function WrappedPills({ names, pillOf }: WrappedPillsProps) {
  const t = useTranslations('components.filters.subcategoryChoices');
  const [expanded, setExpanded] = useState(false);
  const [overflows, setOverflows] = useState(false);
  const [tops, setTops] = useState<Record<number, number>>({});

  return (
    <>
      <View style={!expanded && styles.collapsed}>
        <View
          style={styles.block}
          onLayout={({ nativeEvent }) => setOverflows(nativeEvent.layout.height > COLLAPSED_HEIGHT + 1)}
        >
          {names.map((name, place) => {
            const isCutOff = !expanded && (tops[place] ?? 0) >= COLLAPSED_HEIGHT;
            return (
              <View
                key={name}
                aria-hidden={isCutOff}
                style={styles.pill}
                onLayout={({ nativeEvent: { layout } }) =>
                  setTops((known) => ({ ...known, [place]: layout.y }))
                }
              >
                {pillOf(name, isCutOff)}
              </View>
            );
          })}
        </View>
      </View>
      {overflows && (
        <AppPressable
          accessibilityRole="button"
          accessibilityState={{ expanded }}
          onPress={() => setExpanded(!expanded)}
          style={styles.toggle}
          testID="subcategory-show-all"
        >
          <AppText size="sm" style={styles.toggleText}>
            {t(expanded ? 'showLess' : 'showAll')}
          </AppText>
        </AppPressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  band: {
    backgroundColor: '#fff',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: greys.line,
  },
  collapsed: { maxHeight: COLLAPSED_HEIGHT, overflow: 'hidden' },
  block: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 4 },
  pill: { maxWidth: '100%' },
  toggle: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44, paddingHorizontal: 4 },
  toggleText: { fontWeight: '600', color: greys.label },
});
