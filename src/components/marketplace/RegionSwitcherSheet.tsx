import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { Redirect } from 'expo-router';
import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { RadioCard } from '@/components/design-system/radio-card';
import { clearOfFooter } from '@/components/design-system/sheet/clearOfFooter';
import {
  RouteBottomSheet,
  type RouteBottomSheetRef,
} from '@/components/design-system/sheet/RouteBottomSheet';
import { SheetHeader } from '@/components/design-system/SheetHeader';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { switchNativeMarketplace } from '@/stores/marketplace-store';
import { isMarket, type Market, MARKETS, PUBLIC_MARKET_SELECTION_ENABLED } from '@korvanta/marketplace';

import { CaFlag, DeFlag, UkFlag, UsFlag } from './flags';

/** A market can be chosen once it has a flag. */
const FLAGS: Partial<Record<Market, ComponentType<{ size?: number }>>> = {
  US: UsFlag,
  CA: CaFlag,
  UK: UkFlag,
  DE: DeFlag,
};

/** Lets the shopper move to another market, which starts the app anew there. */
export function RegionSwitcherSheet() {
  const t = useTranslations('components.marketplace.regionSwitcher');
  const insets = useSafeAreaInsets();
  const sheet = useRef<RouteBottomSheetRef>(null);
  const selected = useSelectedMarket();
  const [chosen, setChosen] = useState<Market>();
  const [footerHeight, setFooterHeight] = useState(0);
  const { isBusy, run } = useOneAtATime();
  const choice = chosen ?? selected;

  if (!PUBLIC_MARKET_SELECTION_ENABLED) return <Redirect href="/(tabs)/profile" />;

  async function save() {
    await switchNativeMarketplace(choice);
    sheet.current?.dismiss();
    showSystemAlert(t('restartTitle'), t('restartMessage', { region: t(`regions.${choice}`) }));
  }

  return (
    <RouteBottomSheet ref={sheet}>
      <View style={styles.sheet}>
        <BottomSheetScrollView style={clearOfFooter(footerHeight)}>
          <SheetHeader title={t('title')} closeLabel={t('cancel')} onClose={() => sheet.current?.dismiss()} />
          <View style={[styles.content, { marginBottom: footerHeight }]}>
            <AppText size="sm" style={styles.description}>
              {t('description')}
            </AppText>
            <View accessibilityRole="radiogroup" accessibilityLabel={t('title')} style={styles.markets}>
              {MARKETS.map((market) => {
                const flag = FLAGS[market];
                if (!flag || !isMarket(market)) return null;
                return (
                  <RadioCard
                    key={market}
                    layout="row"
                    icon={flag}
                    iconFillsWell
                    label={t(`regions.${market}`)}
                    selected={market === choice}
                    disabled={isBusy}
                    onPress={() => setChosen(market)}
                    testID={`region-option-${market}`}
                  />
                );
              })}
            </View>
          </View>
        </BottomSheetScrollView>
        {/* On a short window the markets scroll beneath it. */}
        <View
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
          style={[styles.footer, { paddingBottom: Math.max(insets.bottom, 16) }]}
        >
          <PrimaryAction
            label={t('save')}
            variant="orange"
            size="medium"
            loading={isBusy}
            disabled={choice === selected}
            onPress={() => run(save, () => showSystemAlert(t('title'), t('error')))}
            testID="region-save"
          />
        </View>
      </View>
    </RouteBottomSheet>
  );
}

const styles = StyleSheet.create({
  // The sheet reaches on below the screen; this ends with it, and holds the footer.
  sheet: { flex: 1 },
  content: { paddingHorizontal: 17.5, paddingTop: 14, gap: 10.5 },
  markets: { gap: 10.5 },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 17.5,
    paddingTop: 10.5,
    backgroundColor: '#FFFFFF',
  },
  description: { textAlign: 'center', color: greys.body },
});
