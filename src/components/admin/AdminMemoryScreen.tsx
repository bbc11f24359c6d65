import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { RotateCcw } from '@/components/design-system/icons';
import {
  clearMemoryHistory,
  getMemoryHistory,
  isMemoryTelemetryRunning,
  readMemorySample,
  toTenth,
  type MemorySample,
} from '@/lib/memory/telemetry';
import { counted } from '@korvanta/utils/counted';

import { ActionChip } from './parts/ActionChip';
import { look } from './parts/look';
import { EmptyState, RowsCard, Section, ToolPage } from './parts/page';
import { ConfigRow } from './parts/rows';
import { ToolButton } from './parts/ToolButton';
import { useCopyMark } from './parts/useCopyMark';

const REFRESH_MS = 2000;
const SHOWN_SAMPLES = 30;

const signed = (value: number) => (value >= 0 ? `+${value}` : String(value));

function Figures({ title, figures }: { title: string; figures: Record<string, number> }) {
  const rows = Object.entries(figures);
  if (rows.length === 0) return null;
  return (
    <Section label={title}>
      <RowsCard>
        {rows.map(([name, value]) => (
          <ConfigRow key={name} label={name} value={String(value)} />
        ))}
      </RowsCard>
    </Section>
  );
}

/** The memory in use right now, and what the telemetry has sampled. */
export function AdminMemoryScreen() {
  const [current, setCurrent] = useState<MemorySample>();
  const [history, setHistory] = useState<readonly MemorySample[]>([]);
  const [isRunning, setIsRunning] = useState(isMemoryTelemetryRunning);
  const { copied, copy } = useCopyMark();

  useEffect(() => {
    let isMounted = true;
    async function refresh() {
      const sample = await readMemorySample();
      if (!isMounted) return;
      setCurrent(sample);
      setHistory(getMemoryHistory());
      setIsRunning(isMemoryTelemetryRunning());
    }
    void refresh();
    const timer = setInterval(refresh, REFRESH_MS);
    return () => {
      isMounted = false;
      clearInterval(timer);
    };
  }, []);

  function resetBaseline() {
    clearMemoryHistory();
    setHistory([]);
  }

  const growth = current && history[0] ? toTenth(current.usedMb - history[0].usedMb) : 0;
  return (
    <ToolPage>
      <View>
        <AppText size="2xl" accessibilityRole="header">
          Memory
        </AppText>
        <AppText style={look.note}>
          {isRunning
            ? `Sampling to PostHog · ${counted(history.length, 'sample')} held`
            : 'Sampler not running'}
        </AppText>
      </View>
      {current && (
        <>
          <RowsCard>
            <ConfigRow label="Used" value={`${current.usedMb} MB`} />
            <ConfigRow label="Total" value={`${current.totalMb} MB`} />
            <ConfigRow label="JS heap" value={`${current.jsHeapMb} MB`} />
            <ConfigRow label="JS allocated" value={`${current.jsAllocatedMb} MB`} />
            <ConfigRow label="JS external" value={`${current.jsExternalMb} MB`} />
            <ConfigRow label="GCs" value={String(current.jsGcCount)} />
            <ConfigRow label="Since session start" value={`${signed(growth)} MB`} />
            <ConfigRow label="Route" value={current.route} />
          </RowsCard>
          <Figures title="Gauges" figures={current.gauges} />
          <Figures title="Counters" figures={current.counters} />
        </>
      )}
      <Section label="Recent samples">
        {history.length === 0 ? (
          <EmptyState message="No samples yet." />
        ) : (
          <RowsCard>
            {history
              .slice(-SHOWN_SAMPLES)
              .reverse()
              .map(({ at, uptimeSec, route, usedMb, deltaMb }) => (
                <ConfigRow
                  key={at}
                  label={`${uptimeSec}s · ${route}`}
                  value={`${usedMb} MB (${signed(deltaMb)})`}
                />
              ))}
          </RowsCard>
        )}
      </Section>
      <View style={look.line}>
        <View style={look.grow}>
          <ToolButton
            label={copied ? 'Copied' : 'Copy history JSON'}
            onPress={() => copy(JSON.stringify(getMemoryHistory(), null, 2))}
          />
        </View>
        <ActionChip label="Reset baseline" icon={RotateCcw} onPress={resetBaseline} />
      </View>
    </ToolPage>
  );
}
