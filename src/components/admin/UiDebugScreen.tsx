import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import {
  ChevronRight,
  Eye,
  Flag,
  Grid,
  Sparkles,
  type IconComponent,
} from '@/components/design-system/icons';
import { useDevSettingsStore } from '@/stores/dev-settings-store';
import { useStreamerModeStore } from '@/stores/streamer-mode-store';
import { counted } from '@korvanta/utils/counted';

import { Chip, RowsCard, Section, StatusCard, ToolPage } from './parts/page';
import { IconWell, ToolRow } from './parts/rows';
import { SettingRow, type SettingRowProps } from './SettingRow';

type DebugToggleItem = SettingRowProps & { icon: IconComponent };

const Toggles = ({ items }: { items: DebugToggleItem[] }) => (
  <RowsCard>
    {items.map(({ icon, ...setting }) => (
      <View key={setting.label} style={styles.row}>
        <IconWell icon={icon} />
        <View style={styles.setting}>
          <SettingRow {...setting} />
        </View>
      </View>
    ))}
  </RowsCard>
);

const countOn = (items: DebugToggleItem[]) => items.filter(({ value }) => value).length;

function describeStatus(isStreaming: boolean, active: number) {
  if (isStreaming) return { status: 'Streamer mode on', tone: 'blue' } as const;
  if (active > 0) return { status: `${active} active`, tone: 'green' } as const;
  return { status: 'Clean customer view', tone: 'grey' } as const;
}

/** The switches of the aids that admins see in the feeds. */
export function UiDebugScreen() {
  const t = useTranslations('native.designSystem');
  const router = useRouter();
  const settings = useDevSettingsStore();
  const { streamerMode, setStreamerMode } = useStreamerModeStore();

  const streamer: DebugToggleItem = {
    label: 'Streamer mode',
    sublabel: 'Hides sponsored badges and debug indexes during screenshots, videos, and shares.',
    icon: Eye,
    value: streamerMode,
    onValueChange: setStreamerMode,
  };
  const overlays: DebugToggleItem[] = [
    {
      label: 'DealCard regions',
      sublabel: 'Tint image, title, price, and badge regions. Logs measured size to DEAL_CARD_LAYOUT.',
      icon: Grid,
      value: settings.dealCardDebugLayout,
      onValueChange: settings.setDealCardDebugLayout,
    },
    {
      label: 'Top Deals boundaries',
      sublabel: 'Color safe-area, item edges, and tab-bar top. Diagnose snap drift and spacing.',
      icon: Eye,
      value: settings.topDealsLayoutDebug,
      onValueChange: settings.setTopDealsLayoutDebug,
    },
    {
      label: 'Debug indexes',
      sublabel: 'Print row index on home and collection list items. Catch virtualization and key issues.',
      icon: Flag,
      value: settings.showDebugIndexes,
      onValueChange: settings.setShowDebugIndexes,
    },
  ];
  const affordances: DebugToggleItem[] = [
    {
      label: t('topDealsJumpFabLabel'),
      sublabel: t('topDealsJumpFabDescription'),
      icon: Sparkles,
      value: settings.topDealsJumpFAB,
      onValueChange: settings.setTopDealsJumpFAB,
    },
    {
      label: 'Scroll to bottom FAB',
      sublabel: 'Floating jump-to-end on long deal lists. Speeds up pagination and empty-state testing.',
      icon: Sparkles,
      value: settings.scrollToBottomFAB,
      onValueChange: settings.setScrollToBottomFAB,
    },
  ];

  return (
    <ToolPage>
      <StatusCard
        {...describeStatus(streamerMode, countOn([...overlays, ...affordances]))}
        corner={streamerMode && <Chip label="Customer view" tone="blue" />}
        title="UI Debug"
        line="Overlays, indexes, and affordances for layout QA."
      >
        <Chip label={counted(countOn(overlays), 'overlay')} />
        <Chip label={counted(countOn(affordances), 'affordance')} />
      </StatusCard>
      <Section label="Streamer mode" hint="Hide admin-only deal chrome so captures match the customer UI.">
        <Toggles items={[streamer]} />
      </Section>
      <Section
        label="Layout overlays"
        hint="Visual guides for diagnosing FlashList, snap, and spacing issues."
      >
        <Toggles items={overlays} />
      </Section>
      <Section label="UI affordances">
        <Toggles items={affordances} />
      </Section>
      <Section label="Tools">
        <RowsCard>
          <ToolRow
            accessibilityLabel={t('openGallery')}
            leading={<IconWell icon={Grid} />}
            title={t('openGallery')}
            blurb={t('openGalleryDescription')}
            trailing={<ChevronRight size={18} color={greys.muted} />}
            onPress={() => router.push('/(profile)/admin/design-system')}
          />
        </RowsCard>
      </Section>
    </ToolPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  setting: { flex: 1 },
});
