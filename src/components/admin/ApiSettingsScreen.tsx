import Radio from 'lucide-react-native/icons/radio';
import Server from 'lucide-react-native/icons/server';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Clock, Flag, Sparkles, ZapIcon, type IconComponent } from '@/components/design-system/icons';
import { line } from '@/components/design-system/iconShapes';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { AUTOMATIC, describeBackend } from '@/lib/admin/backendChoice';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import {
  BACKEND_URL_MAP,
  customEnvApiUrl,
  envPreviewBackendPrNumber,
  type BackendUrlVariant,
} from '@korvanta/api';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import { formatHostname } from '@korvanta/utils/formats';

import { ClientConfig, copyAddress, useClientConfig } from './backend/ClientConfig';
import { Host, PreviewCard } from './backend/PreviewCard';
import { usePreviewBackends } from './backend/usePreviewBackends';
import { look, TONES } from './parts/look';
import { Chip, EmptyState, Section, StatusCard, ToolPage, WarningCard } from './parts/page';
import { IconWell, ToolRow } from './parts/rows';
import { SelectionTray } from './parts/trays';

const BUILD = { buildUrl: customEnvApiUrl(), buildPr: envPreviewBackendPrNumber() };
const RadioIcon = line(Radio);

const TARGETS: Record<BackendUrlVariant, { blurb: string; icon: IconComponent }> = {
  api: { blurb: 'Default production gateway', icon: line(Server) },
  newest: { blurb: 'Legacy host · emergency rollback', icon: Clock },
  staging: { blurb: 'Pre-prod · data may diverge', icon: Flag },
  blue: { blurb: 'Canary · unreleased changes', icon: ZapIcon },
  green: { blurb: 'Canary · unreleased changes', icon: Sparkles },
};

const NO_PREVIEWS = {
  pending: 'Loading preview backends…',
  error: 'Could not load preview backends (admin login required).',
  success: 'No active PR preview backends.',
};

/** Which backend the app talks to, and the choice of another for this device. */
export function ApiSettingsScreen() {
  const { track } = useAnalytics();
  const store = useBackendEnvironmentStore();
  const { previewUrl, hasOverride } = store;
  const flagValue = useFeatureFlag(FEATURE_FLAG_KEYS.BACKEND_URL);
  const { previews, status } = usePreviewBackends();
  const config = useClientConfig();
  const backend = describeBackend({ ...store, ...BUILD, flagValue, previews });
  const from = previewUrl ?? backend.environment;

  function chooseTarget(to: BackendUrlVariant) {
    void track('admin_toggled_backend_environment', { from: backend.environment, to });
    void store.setEnvironment(to);
  }

  function choosePreview(to: string) {
    void track('admin_toggled_backend_environment', { from, to });
    void store.setPreviewBackend(to);
  }

  function chooseAutomatic() {
    void track('admin_cleared_backend_override', { from });
    void store.clearOverride(flagValue);
  }

  const automatic = (
    <ToolRow
      {...backend.automatic}
      leading={<IconWell icon={RadioIcon} />}
      checked={!hasOverride}
      disabled={!hasOverride}
      onPress={chooseAutomatic}
    >
      {BUILD.buildUrl && <Host url={BUILD.buildUrl} />}
      {hasOverride && (
        <AppText style={[look.note, { color: TONES.blue.text }]}>Tap to clear override</AppText>
      )}
    </ToolRow>
  );
  const targets = (Object.keys(BACKEND_URL_MAP) as BackendUrlVariant[]).map((key) => ({
    key,
    content: (
      <ToolRow
        leading={<IconWell icon={TARGETS[key].icon} />}
        title={BACKEND_URL_MAP[key].label}
        blurb={TARGETS[key].blurb}
        checked={key === backend.selectedKey}
        onPress={() => chooseTarget(key)}
      >
        <Host url={BACKEND_URL_MAP[key].primaryUrl} />
      </ToolRow>
    ),
  }));
  const previewRows = previews.map((preview) => ({
    key: preview.url,
    content: (
      <PreviewCard
        preview={preview}
        checked={preview.url === previewUrl}
        onPress={() => choosePreview(preview.url)}
      />
    ),
  }));

  return (
    <ToolPage>
      <AppPressable accessibilityRole="button" onPress={() => copyAddress('Primary URL', config.primaryUrl)}>
        <StatusCard
          status="Connected"
          corner={<Chip label="Copy" />}
          title={backend.headline}
          line={formatHostname(config.primaryUrl)}
        >
          <Chip label={backend.source} tone={hasOverride ? 'blue' : 'grey'} />
          {flagValue !== undefined && flagValue !== null && <Chip label={`flag: ${flagValue}`} />}
        </StatusCard>
      </AppPressable>
      <Section label="Choose backend">
        <SelectionTray
          selectedKey={backend.selectedKey}
          rows={[{ key: AUTOMATIC, content: automatic }, ...targets]}
        />
      </Section>
      <Section label="PR preview backends">
        {previews.length > 0 ? (
          <SelectionTray selectedKey={previewUrl} rows={previewRows} />
        ) : (
          <EmptyState message={NO_PREVIEWS[status]} spinner={status === 'pending'} />
        )}
      </Section>
      <Section label="Client config">
        <ClientConfig config={config} />
      </Section>
      {backend.warning && <WarningCard title="Not the default target" text={backend.warning} />}
    </ToolPage>
  );
}
