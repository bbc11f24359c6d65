import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeft, EllipsisVerticalIcon, Search } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { InfluencerHeader } from '@/components/design-system/page-header/InfluencerHeader';
import { useInfluencerModeStore } from '@/stores/influencer-mode-store';

interface DealFunnelHeaderProps {
  topInset: number;
  leftInset?: number;
  rightInset?: number;
  browsingLabel?: string;
  goBackLabel: string;
  searchLabel: string;
  brandActionsLabel?: string;
  /** Shown in place of the label. */
  brandName?: string;
  onBack: () => void;
  onSearch: () => void;
  onBrandActions?: () => void;
}

const FADE = ['rgba(255, 255, 255, 0.96)', 'rgba(255, 255, 255, 0)'];
const BUTTON = { size: 44, hitSlop: 8 };

/** Floats over the slides; only its buttons take touches. */
export function DealFunnelHeader({
  topInset,
  leftInset = 0,
  rightInset = 0,
  brandName,
  ...props
}: DealFunnelHeaderProps) {
  const isInfluencer = useInfluencerModeStore((mode) => mode.value);
  const hasBrandControls = Boolean(brandName && props.onBrandActions);
  const label = !isInfluencer && (brandName || props.browsingLabel);

  return (
    <View style={[styles.bar, { left: leftInset, right: rightInset }]}>
      <LinearGradient
        colors={FADE}
        locations={[0.38, 1]}
        style={[styles.behind, { height: topInset + 68 }]}
      />
      <View style={[styles.row, { marginTop: Math.max(topInset, 12) }]}>
        {isInfluencer && (
          <View style={[styles.behind, styles.influencer]}>
            <InfluencerHeader transparent />
          </View>
        )}
        <IconAction
          {...BUTTON}
          accessibilityLabel={props.goBackLabel}
          onPress={props.onBack}
          testID="deal-funnel-back-button"
        >
          <ChevronLeft size={24} color={greys.ink} />
        </IconAction>
        <View style={[styles.middle, hasBrandControls && styles.balanced]}>
          {!!label && (
            <AppText size="sm" numberOfLines={1} accessibilityRole="header" style={styles.label}>
              {label}
            </AppText>
          )}
        </View>
        <IconAction
          {...BUTTON}
          accessibilityLabel={props.searchLabel}
          onPress={props.onSearch}
          testID="deal-funnel-search-button"
        >
          <Search size={22} color={greys.ink} />
        </IconAction>
        {hasBrandControls && (
          <IconAction
            {...BUTTON}
            accessibilityLabel={props.brandActionsLabel ?? brandName}
            onPress={props.onBrandActions}
            style={styles.second}
            testID="brand-funnel-actions-button"
          >
            <EllipsisVerticalIcon size={22} color={greys.ink} />
          </IconAction>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, zIndex: 20, pointerEvents: 'box-none' },
  behind: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  influencer: { bottom: 0, justifyContent: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginHorizontal: 10.5,
    pointerEvents: 'box-none',
  },
  middle: { flex: 1, paddingHorizontal: 10.5, pointerEvents: 'none' },
  balanced: { marginLeft: 42 },
  label: { textAlign: 'center', fontWeight: '600', color: greys.ink },
  second: { marginLeft: 3.5 },
});
