import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { describeBackendInUse } from '@/lib/admin/describeBackendInUse';
import { findRollback, getActiveCheckFailedLog } from '@/lib/admin/updateTexts';
import type { OtaLogEntry } from '@/lib/updates/updateLog';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import { apiClient, customEnvApiUrl, envPreviewBackendPrNumber } from '@korvanta/api';

import { Server } from '../parts/diagnosticIcons';
import { look, TONES, type Tone } from '../parts/look';
import { RowsCard } from '../parts/page';
import { IconWell, ToolRow } from '../parts/rows';
import { useCopyMark } from '../parts/useCopyMark';

const readPrimaryUrl = () => apiClient.getConfig().primaryUrl;

export function BackendCard() {
  const backend = useBackendEnvironmentStore();
  const [primaryUrl, setPrimaryUrl] = useState(readPrimaryUrl);
  const { copy } = useCopyMark();
  // The client leaves a preview backend that does not answer its probe.
  useEffect(
    () => void apiClient.previewBackendSettled().then(() => setPrimaryUrl(readPrimaryUrl)),
    [backend],
  );

  const { label, hostname, detail, previewUnavailable } = describeBackendInUse({
    primaryUrl,
    bundleEnvUrl: customEnvApiUrl(),
    bundlePreviewPr: envPreviewBackendPrNumber(),
    hasManualOverride: backend.hasOverride,
  });
  const warning = previewUnavailable && { color: TONES.amber.text };
  return (
    <RowsCard>
      <ToolRow leading={<IconWell icon={Server} />} title={label} onPress={() => copy(hostname)}>
        <AppText numberOfLines={1} style={[look.code, warning]}>
          {hostname}
        </AppText>
        {detail && <AppText style={[look.note, warning]}>{detail}</AppText>}
      </ToolRow>
    </RowsCard>
  );
}

const Notice = ({
  tone,
  title,
  text,
  footer,
}: {
  tone: Tone;
  title: string;
  text: string;
  footer: string;
}) => (
  <View style={[styles.notice, { backgroundColor: TONES[tone].ground }]}>
    <AppText style={[look.title, { color: TONES[tone].text }]}>{title}</AppText>
    <AppText style={look.note}>{text}</AppText>
    <AppText style={look.code}>{footer}</AppText>
  </View>
);

const timeOf = ({ ts }: OtaLogEntry) => new Date(ts).toLocaleString();

/** Shows the most serious problem in the log, if there is one. */
export function LogNotice({ log }: { log: OtaLogEntry[] }) {
  const rollback = findRollback(log);
  if (rollback) {
    return (
      <Notice
        tone="red"
        title="Failed OTA rolled back"
        text="A previously downloaded update crashed on launch and was rolled back. This update is skipped until a new one publishes."
        footer={timeOf(rollback)}
      />
    );
  }
  const failure = getActiveCheckFailedLog(log);
  return (
    failure && (
      <Notice
        tone="amber"
        title="Update check failed"
        text={String(failure.data?.error ?? 'Unknown error')}
        footer={`Attempt ${failure.data?.attempt ?? '?'} · ${timeOf(failure)}`}
      />
    )
  );
}

const styles = StyleSheet.create({ notice: { padding: 16, gap: 4, borderRadius: 16 } });
