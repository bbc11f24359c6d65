import { View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { RefreshCw } from '@/components/design-system/icons';
import { useByTheClock } from '@/hooks/useByTheClock';
import { useFeatureFlag, useFeatureFlagPayload } from '@/hooks/useFeatureFlag';
import { formatRelative, shortId } from '@/lib/admin/updateTexts';
import { deviceInfo } from '@/lib/platform/deviceInfo';
import { buildChannel, runningUpdate, updateServerUrl } from '@/lib/platform/updates';
import { safeFlagPayload } from '@/stores/feature-flag-overrides';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import { formatHostname } from '@korvanta/utils/formats';

import { look } from './parts/look';
import { Card, Chip, RowsCard, Section, StatusCard, ToolPage } from './parts/page';
import { ConfigRow, CopyMark, IconWell } from './parts/rows';
import { ToolButton } from './parts/ToolButton';
import { useCopyMark } from './parts/useCopyMark';
import { ActivitySection } from './updates/ActivitySection';
import { ChannelSection } from './updates/ChannelSection';
import { BackendCard, LogNotice } from './updates/noticeCards';
import { PreviewSection } from './updates/PreviewSection';
import { ResultPill } from './updates/ResultPill';
import { useUpdateTools, type UpdateTools } from './updates/useUpdateTools';

const UNKNOWN = 'N/A';
const UPDATE_ID = 'Update ID';

const { isEmbeddedLaunch, isEmergencyLaunch } = runningUpdate;
const updateId = runningUpdate.updateId ?? 'embedded';
const createdAt = runningUpdate.createdAt?.toISOString();
const bundleVersion = deviceInfo.jsVersion ?? UNKNOWN;
const nativeVersion = deviceInfo.appVersion ?? UNKNOWN;
const server = updateServerUrl?.replace('/manifest', '') ?? UNKNOWN;

function launchState() {
  if (isEmergencyLaunch) return { status: 'Emergency launch', tone: 'red' } as const;
  return isEmbeddedLaunch ? ({ status: 'Embedded', tone: 'amber' } as const) : { status: 'OTA live' };
}

function CheckCard({ tools: { check, checkNow } }: { tools: UpdateTools }) {
  return (
    <Card>
      <View style={look.line}>
        <IconWell icon={RefreshCw} />
        <View style={look.grow}>
          <AppText style={look.title}>Check for update</AppText>
          <AppText style={look.note}>Query the current channel without switching.</AppText>
        </View>
      </View>
      <ToolButton
        label="Check now"
        accessibilityLabel="Check for OTA update"
        icon={RefreshCw}
        busyLabel={check.isRunning && 'Checking…'}
        onPress={() => void checkNow()}
      />
      {check.result && (
        <ResultPill text={check.result} tone={check.result.includes('available') ? 'green' : 'grey'} />
      )}
    </Card>
  );
}

function RemoteConfig({ override }: { override?: string }) {
  const flag = useFeatureFlag(FEATURE_FLAG_KEYS.OTA_UPDATES_ENABLED);
  const payload = useFeatureFlagPayload(FEATURE_FLAG_KEYS.OTA_UPDATES_ENABLED);
  const fields = safeFlagPayload(payload) ?? { Payload: payload === undefined ? 'loading…' : 'none' };
  return (
    <Section label="Remote config">
      <RowsCard>
        <ConfigRow label="OTA flag" value={String(flag ?? 'loading…')} highlight={flag === true} />
        {Object.entries(fields).map(([name, value]) => (
          <ConfigRow
            key={name}
            label={name}
            value={typeof value === 'object' ? JSON.stringify(value) : String(value)}
          />
        ))}
        <ConfigRow label="Channel override" value={override ?? 'none'} highlight={!!override} />
      </RowsCard>
    </Section>
  );
}

/** Which update runs and why, and the way to another one. */
export function OTAInfoScreen() {
  const tools = useUpdateTools();
  const { override, log } = tools;
  const { copiedId, copy } = useCopyMark();
  const copyable = (label: string, value: string) => ({
    label,
    value,
    copied: copiedId === label,
    onCopy: () => copy(value, label),
  });
  const id = copyable(UPDATE_ID, updateId);
  const age = useByTheClock(() => createdAt && formatRelative(createdAt));

  return (
    <ToolPage showsVerticalScrollIndicator={false}>
      <AppPressable accessibilityRole="button" onPress={id.onCopy}>
        <StatusCard
          {...launchState()}
          corner={
            <>
              <AppText style={look.note}>{id.copied ? 'Copied' : 'Copy ID'}</AppText>
              <CopyMark copied={id.copied} />
            </>
          }
          title={override ?? buildChannel ?? 'No channel'}
          line={runningUpdate.updateId ? shortId(updateId) : 'embedded bundle'}
        >
          <Chip label={override ? 'Manual override' : 'Build channel'} />
          <Chip label={`JS ${bundleVersion}`} />
          {age && <Chip label={age} />}
        </StatusCard>
      </AppPressable>
      <BackendCard />
      <LogNotice log={log} />
      <CheckCard tools={tools} />
      <ChannelSection tools={tools} />
      <PreviewSection tools={tools} />
      <RemoteConfig override={override} />
      <Section label="Update details">
        <RowsCard>
          <ConfigRow {...copyable('Patch (JS)', bundleVersion)} highlight={bundleVersion !== nativeVersion} />
          <ConfigRow {...copyable('Native version', nativeVersion)} />
          <ConfigRow {...copyable('Build number', deviceInfo.buildNumber ?? UNKNOWN)} />
          <ConfigRow {...copyable('Channel', buildChannel ?? 'none')} />
          <ConfigRow {...copyable('Runtime version', runningUpdate.runtimeVersion || UNKNOWN)} />
          <ConfigRow {...id} />
          <ConfigRow label="Created at" value={createdAt ?? UNKNOWN} />
          <ConfigRow {...copyable('Server', server)} value={formatHostname(server)} />
          <ConfigRow
            label="Embedded launch"
            value={isEmbeddedLaunch ? 'Yes' : 'No'}
            highlight={isEmbeddedLaunch}
          />
          <ConfigRow
            label="Emergency launch"
            value={isEmergencyLaunch ? 'Yes' : 'No'}
            highlight={isEmergencyLaunch}
          />
        </RowsCard>
      </Section>
      <ActivitySection log={log} onClear={tools.clearLog} />
    </ToolPage>
  );
}
