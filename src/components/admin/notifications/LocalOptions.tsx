import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { BellIcon, Check, ChevronDown } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import {
  FIRE_DELAY_PRESETS,
  FIRE_NOTIFICATION_ROUTES,
  type NotificationRoute,
} from '@/lib/admin/testNotifications';

import { look, TONES } from '../parts/look';
import { RowsCard, Section } from '../parts/page';
import { IconWell, ToolRow } from '../parts/rows';
import { MovingSegmentedTray } from '../parts/trays';

export const CUSTOM_DELAY = 'custom';

const DELAYS = [
  ...FIRE_DELAY_PRESETS.map((seconds) => ({ key: String(seconds), label: `${seconds}s` })),
  { key: CUSTOM_DELAY, label: 'Custom' },
];

export interface LocalChoices {
  /** Seconds, or `CUSTOM_DELAY`. */
  delay: string;
  customDelay: string;
  route: NotificationRoute;
  customUrl: string;
}

interface Props {
  choices: LocalChoices;
  onChange: (change: Partial<LocalChoices>) => void;
}

/** When a simulated notification comes, and where it leads. */
export function LocalOptions({ choices: { delay, customDelay, route, customUrl }, onChange }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [isChoosing, setIsChoosing] = useState(false);

  function choose(next: NotificationRoute) {
    onChange({ route: next });
    setIsChoosing(false);
  }

  return (
    <>
      <Section label="Delay">
        <MovingSegmentedTray
          options={DELAYS}
          selectedKey={delay}
          onSelect={(key) => onChange({ delay: key })}
        >
          {delay === CUSTOM_DELAY && (
            <AppTextInput
              accessibilityLabel="Delay in seconds"
              keyboardType="number-pad"
              value={customDelay}
              onChangeText={(text) => onChange({ customDelay: text })}
              style={[look.field, styles.delay]}
            />
          )}
        </MovingSegmentedTray>
      </Section>
      <Section label="Route">
        <RowsCard>
          <ToolRow
            leading={<IconWell icon={BellIcon} />}
            title={route.label}
            blurb={route.needsDeal ? 'Requires a deal selection' : 'Static route'}
            trailing={<ChevronDown size={18} color={greys.muted} />}
            onPress={() => setIsChoosing(true)}
          />
        </RowsCard>
        {route.key === 'custom' && (
          <AppTextInput
            accessibilityLabel="Custom URL"
            placeholder="/(tabs)/top?fromNotification=true&dealHash=…"
            autoCapitalize="none"
            autoCorrect={false}
            value={customUrl}
            onChangeText={(text) => onChange({ customUrl: text })}
            style={[look.field, look.code]}
          />
        )}
      </Section>
      <AppBottomSheet visible={isChoosing} onClose={() => setIsChoosing(false)}>
        <BottomSheetScrollView contentContainerStyle={[styles.sheet, { paddingBottom: bottom + 12 }]}>
          <AppText size="lg" accessibilityRole="header" style={styles.title}>
            Select Route
          </AppText>
          {FIRE_NOTIFICATION_ROUTES.map((each) => (
            <View key={each.key} style={each === route && styles.current}>
              <ToolRow
                title={each.label}
                blurb={each.needsDeal ? 'Needs deal' : 'Static'}
                checked={each === route}
                trailing={each === route && <Check size={18} color={TONES.blue.dot} />}
                onPress={() => choose(each)}
              />
            </View>
          ))}
        </BottomSheetScrollView>
      </AppBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  delay: { marginTop: 4 },
  sheet: { paddingHorizontal: 8 },
  title: { padding: 12, fontWeight: '600', color: greys.title },
  current: { borderRadius: 12, backgroundColor: TONES.blue.ground },
});
