import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ActivityIndicator, Keyboard, View } from 'react-native';

import { AlertText } from '@/components/design-system/AlertText';
import { AppText } from '@/components/design-system/AppText';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { RefreshCw, Search, X } from '@/components/design-system/icons';
import { useByTheClock } from '@/hooks/useByTheClock';
import {
  fetchPreviewOtas,
  findPreviewChannel,
  isForeignRuntime,
  type PreviewOta,
} from '@/lib/admin/previewOtas';
import { formatRelative, messageOf } from '@/lib/admin/updateTexts';
import { runningUpdate } from '@/lib/platform/updates';

import type { UpdateTools } from './useUpdateTools';
import { ActionChip } from '../parts/ActionChip';
import { look, TONES } from '../parts/look';
import { Card, Chip, EmptyState, Section } from '../parts/page';
import { GitCommitIcon, ToolRow } from '../parts/rows';
import { SelectionTray } from '../parts/trays';

const MOST_DIGITS = 7;
const runtime = runningUpdate.runtimeVersion;

/** One pull request can have a preview for each runtime, on the same channel. */
const keyOf = ({ channel, runtimeVersion }: PreviewOta) => `${channel} ${runtimeVersion}`;

function PreviewOtaCard({
  preview,
  checked,
  tools,
}: {
  preview: PreviewOta;
  checked: boolean;
  tools: UpdateTools;
}) {
  const isForeign = isForeignRuntime(preview, runtime);
  const age = useByTheClock(() => preview.createdAt && formatRelative(preview.createdAt));
  const badge = <Chip dot label={isForeign ? 'Mismatch' : 'Load'} tone={isForeign ? 'amber' : 'green'} />;
  return (
    <ToolRow
      title={`PR #${preview.prNumber}`}
      checked={checked}
      disabled={isForeign || !!tools.switchingTo}
      onPress={() => void tools.switchChannel(preview.channel)}
      trailing={
        !isForeign && tools.switchingTo === preview.channel ? (
          <ActivityIndicator color={greys.muted} />
        ) : (
          badge
        )
      }
    >
      {!!(preview.title || preview.message) && (
        <AppText numberOfLines={2} style={look.note}>
          {preview.title || preview.message}
        </AppText>
      )}
      <View style={look.line}>
        <GitCommitIcon />
        <AppText style={look.code}>{preview.commitHash?.slice(0, 7) || 'unknown'}</AppText>
        {!!age && <AppText style={look.note}>{age}</AppText>}
      </View>
      <AppText numberOfLines={1} style={look.code}>
        {preview.channel}
      </AppText>
      {isForeign && (
        <AppText style={[look.note, { color: TONES.amber.text }]}>
          {`Needs ${preview.runtimeVersion} binary · this build is ${runtime}`}
        </AppText>
      )}
    </ToolRow>
  );
}

interface SearchProps {
  previews: PreviewOta[];
  disabled: boolean;
  onFound: (channel: string) => void;
}

function PrSearch({ previews, disabled, onFound }: SearchProps) {
  const [input, setInput] = useState('');
  const [message, setMessage] = useState<string>();

  function handleSelectPrPreview() {
    const found = findPreviewChannel(previews, input, runtime);
    if ('refusal' in found) setMessage(found.refusal);
    else if (!disabled) onFound(found.channel);
  }

  return (
    <Card>
      <View style={look.line}>
        <AppText style={look.title}>#</AppText>
        <AppTextInput
          autoFocus
          accessibilityLabel="PR number"
          placeholder="PR number"
          placeholderTextColor={greys.muted}
          inputMode="numeric"
          returnKeyType="go"
          value={input}
          onChangeText={(text) => {
            setInput(text.replace(/\D/g, '').slice(0, MOST_DIGITS));
            setMessage(undefined);
          }}
          onSubmitEditing={handleSelectPrPreview}
          style={[look.field, look.grow]}
        />
        <ActionChip
          label="Go"
          accessibilityLabel="Load preview OTA for PR"
          tone="blue"
          disabled={!input || disabled}
          onPress={handleSelectPrPreview}
        />
      </View>
      {message && <AlertText style={look.note}>{message}</AlertText>}
    </Card>
  );
}

export function PreviewSection({ tools }: { tools: UpdateTools }) {
  const [isSearching, setIsSearching] = useState(false);
  const {
    data: previews = [],
    error,
    isFetching,
    refetch,
  } = useQuery({
    queryKey: ['admin', 'preview-otas'],
    queryFn: () => fetchPreviewOtas(runtime),
    gcTime: 0,
    retry: false,
    networkMode: 'always',
    refetchOnWindowFocus: false,
  });
  const followed = previews.filter(({ channel }) => channel === tools.override);
  const chosen = followed.find((preview) => !isForeignRuntime(preview, runtime)) ?? followed[0];

  function list() {
    if (isFetching && previews.length === 0)
      return (
        <Card>
          <ActivityIndicator color={greys.muted} />
        </Card>
      );
    if (error && !isFetching) return <EmptyState message={`Failed to load previews: ${messageOf(error)}`} />;
    if (previews.length === 0) return <EmptyState message="No active preview OTAs." />;
    const rows = previews.map((preview) => ({
      key: keyOf(preview),
      content: <PreviewOtaCard preview={preview} checked={preview === chosen} tools={tools} />,
    }));
    return <SelectionTray selectedKey={chosen && keyOf(chosen)} rows={rows} />;
  }

  function load(channel: string) {
    Keyboard.dismiss();
    setIsSearching(false);
    void tools.switchChannel(channel);
  }

  return (
    <Section
      label="Preview OTAs"
      hint="Per-PR channels. Load to dogfood a feature before merge."
      action={
        <>
          <ActionChip
            label="PR #"
            accessibilityLabel="Find preview OTA by PR number"
            icon={isSearching ? X : Search}
            tone="blue"
            onPress={() => setIsSearching(!isSearching)}
          />
          <ActionChip
            label="Refresh"
            icon={RefreshCw}
            tone="blue"
            busy={isFetching}
            onPress={() => void refetch()}
          />
        </>
      }
    >
      {isSearching && <PrSearch previews={previews} disabled={!!tools.switchingTo} onFound={load} />}
      {list()}
    </Section>
  );
}
