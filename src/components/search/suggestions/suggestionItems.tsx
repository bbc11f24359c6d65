import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Clock } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import type { BrandSummary } from '@korvanta/api/endpoints/brands';
import type { SearchableStore } from '@korvanta/constants/searchableStores';
import { getBrandInitials } from '@korvanta/utils/deals/brandGrouping';

import { highlightText } from './highlightText';
import { RemoveRecentButton } from './RemoveRecentButton';
import { searchRowStyles as look } from './searchRowStyles';

interface ItemProps {
  /** What the shopper has typed. */
  query: string;
  icon?: ReactNode;
  onPress: () => void;
  testID?: string;
}

const DEFAULT_BRAND_COLOR = '#3B82F6';
const TAGS = {
  orange: { color: tints.deepOrange, backgroundColor: tints.paleOrange },
  blue: { color: '#1D4ED8', backgroundColor: '#DBEAFE' },
};

export function SearchSuggestionItem({ suggestion, ...row }: ItemProps & { suggestion: string }) {
  return <Row {...row} text={suggestion} />;
}

export function CollectionSuggestionItem({
  collection,
  ...row
}: ItemProps & { collection: { title: string } }) {
  return (
    <Row {...row} text={collection.title.replace(/\r?\n/g, ' ')}>
      <Tag tone="orange">Collection</Tag>
    </Row>
  );
}

export function BrandSuggestionItem({
  brand,
  leadingVisual,
  icon,
  ...row
}: ItemProps & { brand: BrandSummary; leadingVisual?: ReactNode }) {
  const { brand_name: name, color, deals_count: count = 0 } = brand;
  const badge = (
    <Initials text={name && getBrandInitials(name)} color={color || DEFAULT_BRAND_COLOR} icon={icon} />
  );
  const caption = count > 0 ? `${count} ${count === 1 ? 'deal' : 'deals'}` : undefined;
  return (
    <Row {...row} icon={leadingVisual ?? badge} text={name} caption={caption}>
      <Tag tone="blue">Brand</Tag>
    </Row>
  );
}

export function StoreSuggestionItem({
  store,
  pillLabel = 'Store',
  icon,
  ...row
}: ItemProps & { store: SearchableStore; pillLabel?: string }) {
  const initials = store.label.split(/\s+/, 2).map((word) => word.charAt(0).toUpperCase());
  return (
    <Row
      {...row}
      icon={<Initials text={initials.join('')} color={store.color} icon={icon} />}
      text={store.label}
    >
      <Tag tone="orange">{pillLabel}</Tag>
    </Row>
  );
}

export function RecentSearchSuggestionItem({
  suggestion,
  onRemove,
  ...row
}: ItemProps & { suggestion: string; onRemove: () => void }) {
  return (
    <View style={[look.recent, look.divider]}>
      <Row {...row} icon={<Clock size={16} color={greys.muted} />} text={suggestion} style={look.flex} />
      <RemoveRecentButton query={suggestion} size={14} hitSlop={10} onPress={onRemove} style={look.remove} />
    </View>
  );
}

type RowProps = PropsWithChildren<
  ItemProps & { text: string; caption?: string; style?: StyleProp<ViewStyle> }
>;

function Row({ text, caption, query, icon, style = look.divider, children, ...button }: RowProps) {
  return (
    <Pressable
      {...button}
      accessibilityRole="button"
      style={({ pressed }) => [look.row, look.horizontalPadding, style, pressed && look.pressed]}
    >
      {icon}
      <View style={look.flex}>
        <AppText>
          {highlightText(text, query).map((piece) => (
            <AppText key={piece.key} style={piece.isMatch ? look.match : look.text}>
              {piece.text}
            </AppText>
          ))}
        </AppText>
        {!!caption && (
          <AppText size="xs" style={styles.caption}>
            {caption}
          </AppText>
        )}
      </View>
      {children}
    </Pressable>
  );
}

function Initials({ text, color, icon }: { text: string; color: string; icon: ReactNode }) {
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: `${color}1A` }]}>
      {text ? (
        <AppText size="xs" style={[styles.initials, { color }]}>
          {text}
        </AppText>
      ) : (
        icon
      )}
    </View>
  );
}

function Tag({ tone, children }: PropsWithChildren<{ tone: keyof typeof TAGS }>) {
  return (
    <AppText size="xs" style={[styles.tag, TAGS[tone]]}>
      {children}
    </AppText>
  );
}

const styles = StyleSheet.create({
  caption: { color: greys.muted },
  badge: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  initials: { fontWeight: '700' },
  tag: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 12, overflow: 'hidden', fontWeight: '500' },
});
