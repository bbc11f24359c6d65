import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { BellIcon } from '@/components/design-system/icons';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import {
  buildLocalTest,
  EXPIRED_DEALS,
  FIRE_NOTIFICATION_ROUTES,
  fireLabel,
  readDelay,
  type DealRow,
} from '@/lib/admin/testNotifications';

import { DealPickerRow } from './notifications/DealPickerRow';
import { fireLocally, firePush } from './notifications/fire';
import { CUSTOM_DELAY, LocalOptions, type LocalChoices } from './notifications/LocalOptions';
import { usePickerDeals } from './notifications/usePickerDeals';
import { look, TONES } from './parts/look';
import { Chip, Section, StatusCard } from './parts/page';
import { ToolButton } from './parts/ToolButton';
import { MovingSegmentedTray } from './parts/trays';

const DELIVERIES = [
  { key: 'push', label: 'Real push (full flow)' },
  { key: 'local', label: 'Local sim' },
] as const;
const DELIVERY_HINTS = {
  push: 'Sends through the notification server to this device and routes exactly like a production push.',
  local: 'Schedules an on-device notification only — nothing goes through the server.',
};
const LIVE_SOURCES = [
  { key: 'top50', label: 'Top-50' },
  { key: 'explore', label: 'Explore' },
] as const;
const ALL_SOURCES = [...LIVE_SOURCES, { key: 'expired', label: 'Expired' }] as const;
const FIRST_CHOICES: LocalChoices = {
  delay: '2',
  customDelay: '2',
  route: FIRE_NOTIFICATION_ROUTES[0],
  customUrl: '',
};
const NO_ANCHOR = { disabled: true };

type Delivery = (typeof DELIVERIES)[number]['key'];
type Source = (typeof ALL_SOURCES)[number]['key'];

/** Sends a notification to this device: a real push, or one that the phone makes itself. */
export function FireNotificationScreen() {
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const market = useSelectedMarket();
  const { data: deals, status } = usePickerDeals(market);
  const [delivery, setDelivery] = useState<Delivery>('push');
  const [source, setSource] = useState<Source>('top50');
  const [choices, setChoices] = useState(FIRST_CHOICES);
  const [deal, setDeal] = useState<DealRow | null>(null);
  const [isBusy, setIsBusy] = useState(false);
  const list = useRef<FlashListRef<DealRow>>(null);
  useDevScrollRef(list);

  const isPush = delivery === 'push';
  const picksDeal = isPush || choices.route.needsDeal;
  const rows = source === 'expired' ? EXPIRED_DEALS : (deals?.[source] ?? []);
  const seconds = readDelay(choices.delay === CUSTOM_DELAY ? choices.customDelay : choices.delay);
  const localTest = buildLocalTest({ ...choices, deal });
  const isReady = !isBusy && Boolean(isPush ? deal?.image : localTest);

  function chooseSource(next: Source) {
    setSource(next);
    setDeal(null);
  }

  function chooseDelivery(next: Delivery) {
    setDelivery(next);
    if (next === 'push' && source === 'expired') chooseSource('top50');
  }

  function changeChoices(change: Partial<LocalChoices>) {
    setChoices({ ...choices, ...change });
    if (change.route?.needsDeal) setDeal(null);
  }

  async function fire() {
    setIsBusy(true);
    if (isPush && deal) await firePush(deal, market);
    else if (localTest && (await fireLocally(localTest, seconds))) return router.replace('/(tabs)/home');
    setIsBusy(false);
  }

  const head = (
    <View style={styles.head}>
      <StatusCard
        status={isReady ? 'Ready to fire' : 'Configure first'}
        tone={isReady ? 'green' : 'grey'}
        corner={<Chip label={isPush ? 'Real pipeline' : `${seconds}s delay`} />}
        title="Fire Test"
        line={isPush ? 'Full flow → this device (routes like production)' : choices.route.label}
      />
      <Section label="Delivery">
        <MovingSegmentedTray options={DELIVERIES} selectedKey={delivery} onSelect={chooseDelivery} />
        <AppText style={look.note}>{DELIVERY_HINTS[delivery]}</AppText>
      </Section>
      {!isPush && <LocalOptions choices={choices} onChange={changeChoices} />}
      {picksDeal && (
        <Section label="Deal source">
          <MovingSegmentedTray<Source>
            options={isPush ? LIVE_SOURCES : ALL_SOURCES}
            selectedKey={source}
            onSelect={chooseSource}
          />
        </Section>
      )}
      {picksDeal && source !== 'expired' && status === 'pending' && (
        <ActivityIndicator size="large" color={greys.muted} />
      )}
      {picksDeal && source !== 'expired' && status === 'error' && (
        <AlertText style={styles.failure}>Failed to load deals</AlertText>
      )}
    </View>
  );

  return (
    <View style={look.page}>
      <FlashList
        ref={list}
        data={picksDeal ? rows : []}
        extraData={deal}
        keyExtractor={({ hash }, index) => `${hash}-${index}`}
        renderItem={({ item, index }) => (
          <DealPickerRow
            deal={item}
            position={index}
            checked={item.hash === deal?.hash}
            onPress={() => setDeal(item)}
          />
        )}
        ListHeaderComponent={head}
        maintainVisibleContentPosition={NO_ANCHOR}
        keyboardShouldPersistTaps="handled"
      />
      <View style={[styles.foot, { paddingBottom: Math.max(bottom, 12) }]}>
        <ToolButton
          label={fireLabel(isPush, { ...choices, deal }, rows)}
          icon={BellIcon}
          busyLabel={isBusy && (isPush ? 'Sending…' : 'Scheduling…')}
          disabled={!isReady}
          onPress={fire}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { padding: 16, gap: 16 },
  failure: { paddingVertical: 24, textAlign: 'center', color: TONES.red.text },
  foot: {
    padding: 16,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: greys.line,
    backgroundColor: '#FFFFFF',
  },
});
