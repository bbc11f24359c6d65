import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { DesignSystemCarouselSection } from '@/components/design-system/catalog/DesignSystemCarouselSection';
import { DesignSystemVisualCard } from '@/components/design-system/catalog/DesignSystemVisualCard';
import { logger } from '@/lib/logger';
import { storage } from '@/lib/storage';

import { PopupEntryPreview } from './PopupEntryPreview';
import { ALL_POPUP_IDS, POPUP_GROUPS, RESET_KEYS, type PopupId, type PopupTier } from './registry';
import { usePopupHost } from './usePopupHost';

interface CardProps {
  id: string;
  label: string;
  tier: PopupTier;
  testID: string;
  resetKeys?: readonly string[];
  onPress: () => void;
}

const resetGate = (keys: readonly string[]) =>
  void storage.multiRemove(keys).catch((error) => logger.error('The popup gate was not reset:', error));

const PopupCard = ({ testID, resetKeys, onPress, ...entry }: CardProps) => (
  <DesignSystemVisualCard
    testID={testID}
    title={entry.label}
    preview={<PopupEntryPreview {...entry} />}
    onPress={onPress}
    onLongPress={resetKeys && (() => resetGate(resetKeys))}
    accessibilityHint={resetKeys && 'Long press to reset this popup gate'}
  />
);

/** Every popup of the app, each behind a card. `?popup=` opens one by its id. */
export function PopupsScreen() {
  const { trigger, clearActivePopup, popup, inFeed } = usePopupHost();
  const params = useLocalSearchParams();
  const linked = ALL_POPUP_IDS.find((id) => id === params.popup);
  const openLinked = useEffectEvent((id: PopupId) => trigger(id));
  useEffect(() => {
    if (!linked) return;
    const frame = requestAnimationFrame(() => openLinked(linked));
    return () => cancelAnimationFrame(frame);
  }, [linked]);

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
        <DesignSystemCarouselSection title="Testers" testID="popup-carousel-testers">
          <PopupCard
            id="dynamic-guide"
            label="Dynamic Guide Test"
            tier="sheet"
            testID="popup-tester-dynamic-guide"
            onPress={() => trigger('dynamic-guide')}
          />
          <PopupCard
            id="spin-wheel"
            label="Spin Wheel Test"
            tier="sheet"
            testID="popup-tester-spin-wheel"
            onPress={() => router.push('/(dev)/design-system/popups/spin-wheel-test')}
          />
        </DesignSystemCarouselSection>
        <DesignSystemCarouselSection title="Utilities" testID="popup-carousel-utilities">
          <PopupCard
            id="force-clear"
            label="Force clear popup"
            tier="route"
            testID="popup-force-clear"
            onPress={clearActivePopup}
          />
        </DesignSystemCarouselSection>
        {inFeed && <View style={styles.inFeed}>{inFeed}</View>}
        {POPUP_GROUPS.map(({ title, tier, entries }) => (
          <DesignSystemCarouselSection
            key={title}
            title={title}
            testID={`popup-carousel-${title.toLowerCase().replaceAll(' ', '-')}`}
          >
            {(Object.entries(entries) as [PopupId, string][]).map(([id, label]) => (
              <PopupCard
                key={id}
                {...{ id, label, tier }}
                testID={`popup-trigger-${id}`}
                resetKeys={RESET_KEYS[id]}
                onPress={() => trigger(id)}
              />
            ))}
          </DesignSystemCarouselSection>
        ))}
      </ScrollView>
      {popup}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F7F7F6' },
  sections: { gap: 24, paddingTop: 8, paddingBottom: 56 },
  inFeed: { marginHorizontal: 16 },
});
