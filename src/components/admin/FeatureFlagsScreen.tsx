import { useState } from 'react';

import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { FLAG_STATES, searchFlagRows } from '@/lib/admin/flagRows';
import { useDevSettingsStore } from '@/stores/dev-settings-store';

import { FlagCard, STATE_LOOKS } from './flags/FlagCard';
import { useFlagEditor } from './flags/useFlagEditor';
import { ChipButton } from './parts/ChipButton';
import { look } from './parts/look';
import { Chip, EmptyState, RowsCard, Section, StatusCard, ToolPage } from './parts/page';
import { SearchField } from './parts/SearchField';
import { useCopyMark } from './parts/useCopyMark';
import { SettingRow } from './SettingRow';

function LocalOverrides() {
  const settings = useDevSettingsStore();
  return (
    <RowsCard>
      <SettingRow
        label="PostHog"
        sublabel="Initialize the SDK in dev. Events, flags, and replays skip without it. Restart after toggling."
        value={settings.posthogEnabled}
        onValueChange={settings.setPosthogEnabled}
      />
      <SettingRow
        label="Honor feedback funnel flag"
        sublabel="Off: funnel always opens in dev. On: reads the real PostHog payload."
        value={settings.honorFeedbackFunnelFlagInDev}
        onValueChange={settings.setHonorFeedbackFunnelFlagInDev}
      />
      <SettingRow
        label="Profile badges"
        sublabel="On by default in dev. Turn off to check the hidden state. Production uses the profile-badges PostHog flag."
        value={settings.profileBadgesInDev}
        onValueChange={settings.setProfileBadgesInDev}
      />
    </RowsCard>
  );
}

/** Every flag with its value, each to be overridden on this device. */
export function FeatureFlagsScreen() {
  const editor = useFlagEditor();
  const { client, rows, overrideCount } = editor;
  const marks = useCopyMark(1400);
  const [search, setSearch] = useState('');
  const [expanded, setExpanded] = useState<readonly string[]>([]);
  const found = searchFlagRows(rows, search);
  const distinctId = client?.getDistinctId();

  const flip = (key: string) =>
    setExpanded(expanded.includes(key) ? expanded.filter((other) => other !== key) : [...expanded, key]);

  return (
    <BrandedPullToRefresh refreshing={editor.refreshing} onRefresh={editor.refresh} style={look.page}>
      {({ androidPullStyle: _pullStyle, ...scrollProps }) => (
        <ToolPage {...scrollProps}>
          <StatusCard
            status={client ? 'PostHog ready' : 'PostHog offline'}
            tone={client ? 'green' : 'amber'}
            corner={
              !!distinctId && (
                <ChipButton
                  label={marks.copiedId === 'id' ? 'Copied' : 'ID'}
                  onPress={() => marks.copy(distinctId, 'id')}
                />
              )
            }
            title={String(rows.length)}
            line={
              search.trim() ? `${found.length} matching · ${rows.length} total` : 'feature flags evaluated'
            }
          >
            {FLAG_STATES.map((state) => (
              <Chip
                key={state}
                dot
                tone={STATE_LOOKS[state].tone}
                label={`${rows.filter((row) => row.state === state).length} ${STATE_LOOKS[state].label}`}
              />
            ))}
          </StatusCard>
          <Section
            label="Analytics"
            hint="Local overrides for PostHog and feedback funnel behavior in this build."
          >
            <LocalOverrides />
          </Section>
          <Section
            label="Feature flags"
            hint="Toggles override PostHog on this device only. They do not change the flag for other users."
            action={
              overrideCount > 0 && (
                <ChipButton
                  label={`Reset ${overrideCount}`}
                  tone="red"
                  disabled={editor.isAnyBusy}
                  onPress={editor.resetAll}
                />
              )
            }
          >
            <SearchField
              label="Search flags"
              placeholder="Search flag key or constant…"
              query={search}
              onChange={setSearch}
            />
            {!client && <EmptyState spinner message="PostHog client not ready yet…" />}
            {client && found.length === 0 && <EmptyState message={`No flags match “${search}”`} />}
            {found.map((row) => (
              <FlagCard
                key={row.key}
                row={row}
                marks={marks}
                expanded={expanded.includes(row.key)}
                onToggleExpand={() => flip(row.key)}
                busy={editor.isBusy(row.key)}
                onToggle={(isOn) => editor.toggle(row, isOn)}
                onReset={() => editor.reset(row.key)}
              />
            ))}
          </Section>
        </ToolPage>
      )}
    </BrandedPullToRefresh>
  );
}
