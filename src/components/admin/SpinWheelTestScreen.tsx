import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Check, RotateCcw, Sparkles } from '@/components/design-system/icons';
import { resolveSpinWheelSegments } from '@/components/spin-wheel/spinSegments';
import { SpinWheelModal } from '@/components/spin-wheel/SpinWheelModal';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { resetSpinPopupForToday } from '@/lib/spinPopupGate';
import { useSpinWheelConfig } from '@/stores/app-config-store';
import { counted } from '@korvanta/utils/counted';

import { LogRow } from './parts/LogRow';
import { look } from './parts/look';
import {
  Card,
  CardHead,
  Chip,
  EmptyState,
  RowsCard,
  Section,
  StatusCard,
  ToolPage,
  WarningCard,
} from './parts/page';
import { IconWell, ToolRow } from './parts/rows';
import { ToolButton } from './parts/ToolButton';
import { SelectionTray } from './parts/trays';
import { useToolLog } from './parts/useToolLog';

const countEntries = (count: number) => counted(count, 'entry', 'entries');
const positionOf = (index: number | null) => (index === null ? 'random' : `#${index + 1}`);

function ResetRow() {
  const [isDone, setIsDone] = useState(false);

  function reset() {
    try {
      resetSpinPopupForToday();
      setIsDone(true);
    } catch (error) {
      logger.error({ context: LOG_CONTEXTS.UI }, 'The spin popup was not reset:', error);
    }
  }

  return (
    <RowsCard>
      <ToolRow
        leading={<IconWell icon={isDone ? Check : RotateCcw} />}
        title={isDone ? 'Popup state reset for today' : 'Reset popup state'}
        blurb="Entries from re-shown popups are still not saved."
        disabled={isDone}
        onPress={reset}
      />
    </RowsCard>
  );
}

/** The daily wheel without its limit, landing where the admin says. Nothing won here is credited. */
export function SpinWheelTestScreen() {
  const segments = resolveSpinWheelSegments(useSpinWheelConfig().segments);
  const [forced, setForced] = useState<number | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  const log = useToolLog<{ won: number; target: string }>();
  const target = forced === null ? 'Random' : (segments[forced]?.label ?? positionOf(forced));

  async function noteWin(won: number) {
    log.append({ won, target: positionOf(forced) });
    return { ok: true } as const;
  }

  const choice = (index: number | null, title: string, blurb: string, color: string) => ({
    key: positionOf(index),
    content: (
      <ToolRow
        leading={
          <View style={[styles.swatch, { backgroundColor: color }]}>
            {index === null && <AppText style={look.title}>?</AppText>}
          </View>
        }
        title={title}
        blurb={blurb}
        trailing={index === forced && <Chip label="Active" tone="green" />}
        checked={index === forced}
        onPress={() => setForced(index)}
      />
    ),
  });
  const choices = [
    choice(null, 'Random', 'Production probability-weighted behavior', greys.outline),
    ...segments.map(({ label, value, probability, color }, index) =>
      choice(index, `${positionOf(index)} · ${label}`, `${countEntries(value)} · p=${probability}`, color),
    ),
  ];

  return (
    <>
      <ToolPage>
        <StatusCard
          status="Wins not saved"
          corner={<Chip label={target} />}
          title="Spin Wheel"
          line={`Exact Top 50 popup · daily limit bypassed · ${segments.length} segments`}
        />
        <WarningCard
          title="Test-only spins"
          text="Presents the real For You spin popup. Entries won here are not written to your account."
        />
        <Section label="Land on" hint="Force a segment, or Random for production probability weighting.">
          <SelectionTray selectedKey={positionOf(forced)} rows={choices} />
        </Section>
        <Card>
          <CardHead title="Open spin popup" line={`Target: ${target}`} />
          <ToolButton
            label="Open popup"
            accessibilityLabel="Open spin popup"
            icon={Sparkles}
            onPress={() => setIsOpen(true)}
          />
        </Card>
        <Section
          label="Reset For You popup"
          hint="Re-arm once-per-day so the Top 50 feed shows the popup again today."
        >
          <ResetRow />
        </Section>
        <Section label={`Recent spins (${log.entries.length})`}>
          {log.entries.length === 0 ? (
            <EmptyState message="Nothing yet. Open the popup and spin." />
          ) : (
            <RowsCard>
              {log.entries.map((spin) => (
                <LogRow
                  key={spin.id}
                  title={`Won ${countEntries(spin.won)}`}
                  time={spin.time}
                  result={`target=${spin.target} · not saved`}
                />
              ))}
            </RowsCard>
          )}
        </Section>
      </ToolPage>
      <SpinWheelModal
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        onWin={noteWin}
        forcedSegmentIndex={forced}
        bypassDailyLimit
      />
    </>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
});
