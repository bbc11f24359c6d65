import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppText } from '@/components/design-system/AppText';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AndroidWidgetPreviews } from '@/components/widgets/WidgetPreviews';
import { topPicksSource } from '@/lib/deals/topPicksSource';
import { triggerBackgroundTasksForTesting } from '@/lib/platform/backgroundTasks';
import { serializeTopPicks } from '@/lib/widgets/payload';
import { topPicksSync } from '@/lib/widgets/topPicksSync';
import { collectWidgetImages } from '@/lib/widgets/widgetImages';
import { getTopPicksWidgetFreshnessLabel, getTopPicksWidgetStrings } from '@/lib/widgets/widgetTexts';

const COMING_SOON = { payload: { ...serializeTopPicks([], 0), comingSoon: true as const }, images: {} };

async function loadLive() {
  const { response, storedAt } = await topPicksSource.get();
  const payload = serializeTopPicks(response.deals, storedAt);
  return { payload, images: await collectWidgetImages(payload) };
}

const timeOfDay = () => new Date().toLocaleTimeString();

/** The home-screen widgets inside the app, and the two ways to refresh the installed ones. */
export function WidgetLabScreen() {
  const [live, setLive] = useState<Awaited<ReturnType<typeof loadLive>>>();
  const [status, setStatus] = useState('Loading live deals...');
  const [isComingSoon, setIsComingSoon] = useState(false);
  const shown = isComingSoon ? COMING_SOON : live;

  useEffect(() => {
    loadLive().then(
      (loaded) => {
        setLive(loaded);
        setStatus(`Loaded ${loaded.payload.deals.length} live deals`);
      },
      (error) => setStatus(`Load failed: ${error}`),
    );
  }, []);

  const push = () =>
    void topPicksSync.sync({ forceRefresh: true }).then(
      () => setStatus(`Pushed at ${timeOfDay()}`),
      (error) => setStatus(`Failed: ${error}`),
    );

  const triggerRefresh = () =>
    void triggerBackgroundTasksForTesting().then(
      (hasRun) =>
        setStatus(
          hasRun ? `BG task triggered at ${timeOfDay()}` : 'BG task trigger returned false (prod build?)',
        ),
      (error) => setStatus(`BG trigger failed: ${error}`),
    );

  return (
    <SafeAreaView style={styles.screen}>
      <ScrollView>
        <View style={styles.controls}>
          <View>
            <AppText size="2xl" accessibilityRole="header">
              Top Picks widget lab
            </AppText>
            <AppText size="sm">Android · live data</AppText>
          </View>
          <AppText accessibilityLiveRegion="polite">{status}</AppText>
          <View style={styles.pair}>
            <View style={styles.half}>
              <PrimaryAction size="medium" variant="orange" label="Push to widget" onPress={push} />
            </View>
            <View style={styles.half}>
              <PrimaryAction
                size="medium"
                label={isComingSoon ? 'Show deals' : 'Coming soon'}
                onPress={() => setIsComingSoon(!isComingSoon)}
              />
            </View>
          </View>
          <PrimaryAction size="medium" label="Trigger background refresh" onPress={triggerRefresh} />
          {!shown && <AppText>Loading preview...</AppText>}
        </View>
        {shown && (
          <AndroidWidgetPreviews
            captions={['4 × 2 · ranked picks', '2 × 2 · hero deal']}
            content={{
              ...shown,
              strings: getTopPicksWidgetStrings(),
              freshnessLabel: getTopPicksWidgetFreshnessLabel(shown.payload.generatedAt),
            }}
          />
        )}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F7F7F6' },
  controls: { padding: 16, gap: 12 },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
