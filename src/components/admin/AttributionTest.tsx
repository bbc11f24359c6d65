import { useEffect, useState } from 'react';

import { AppText } from '@/components/design-system/AppText';
import { ExternalLink, Flag, LinkIcon } from '@/components/design-system/icons';
import {
  createDevCampaign,
  FAKE_INSTALL_SOURCES,
  SAMPLE_DEAL,
  shortenId,
} from '@/lib/admin/attributionBench';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { registerAndCapture } from '@/lib/attribution/registerAndCapture';
import { generateDeeplink } from '@/lib/deeplinking/generateDeeplink';
import { openDealDeepLink } from '@/lib/deeplinking/openDealDeepLink';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getDeviceId } from '@/lib/platform/getDeviceId';
import { getCurrentUserId } from '@/lib/supabase/currentUser';

import { LogRow, STARTED } from './parts/LogRow';
import { look } from './parts/look';
import {
  Card,
  CardHead,
  EmptyState,
  PlatformChip,
  RowsCard,
  Section,
  StatusCard,
  ToolPage,
  WarningCard,
} from './parts/page';
import { ConfigRow, IconWell, ToolRow } from './parts/rows';
import { ToolButton } from './parts/ToolButton';
import { useCopyMark } from './parts/useCopyMark';
import { failureResult, useToolLog } from './parts/useToolLog';

const NOBODY = '(anon)';
const PREVIEW = 'preview deeplink';
const OPEN = 'open Amazon (real flow)';

interface Outcome {
  result: string;
  link?: string;
}

function useIdentity() {
  const [identity, setIdentity] = useState({ device: '(loading)', user: NOBODY });
  useEffect(() => {
    Promise.all([getDeviceId(), getCurrentUserId()]).then(
      ([device, user]) => setIdentity({ device: device || '(none)', user: user ?? NOBODY }),
      (error) => logger.warn({ context: LOG_CONTEXTS.UI }, 'The device has not told its id:', error),
    );
  }, []);
  return identity;
}

async function previewDeeplink(): Promise<Outcome> {
  const link = await generateDeeplink(SAMPLE_DEAL, { recordVisit: false });
  return { result: `tag=${link.tracking_id}`, link: link.https_url };
}

const openAmazon = async (): Promise<Outcome> => ({
  result: `opened in ${await openDealDeepLink(SAMPLE_DEAL)}`,
});

/** Drives the real registration of an install and the real links of a deal, and logs what comes of it. */
export function AttributionTest() {
  const client = usePostHog();
  const { device, user } = useIdentity();
  const { copiedId, copy } = useCopyMark(1400);
  const log = useToolLog<Outcome & { action: string }>();
  const [running, setRunning] = useState<string | null>(null);
  const disabled = running !== null;

  async function run(action: string, perform: () => Promise<Outcome>) {
    setRunning(action);
    log.append({ action, result: STARTED });
    const outcome = await perform().catch((error) => ({ result: failureResult(error) }));
    log.append({ action, ...outcome });
    setRunning(null);
  }

  async function fireRegister(mediaSource: string): Promise<Outcome> {
    await registerAndCapture({
      path: 'first_launch',
      mediaSource: mediaSource || undefined,
      campaign: createDevCampaign(mediaSource),
      userId: '',
      analytics: client && {
        track: (name, properties) => client.capture(name, properties),
        getDistinctId: () => client.getDistinctId(),
      },
    });
    // Also when it was refused: the team's scripts wait for this line, and then look at the backend.
    return { result: 'fired (check DB + PostHog)' };
  }

  return (
    <ToolPage>
      <StatusCard
        status="Attribution debugger"
        corner={<PlatformChip />}
        title="DEV-7453"
        line="Real registerAndCapture · generateDeeplink · openDealDeepLink"
      />
      <WarningCard
        title="Hits this build’s backend"
        text="Staging build → staging. Prod build → prod. First register freezes the affiliate tag for this device."
      />
      <Section label="Identity">
        <RowsCard>
          <ConfigRow
            label="Device ID"
            value={shortenId(device)}
            copied={copiedId === 'device'}
            onCopy={() => copy(device, 'device')}
          />
          <ConfigRow
            label="User ID"
            value={shortenId(user)}
            copied={copiedId === 'user'}
            onCopy={user === NOBODY ? undefined : () => copy(user, 'user')}
          />
        </RowsCard>
      </Section>
      <Section
        label="Fake install sources"
        hint="First tap freezes affiliate tag; later taps update media_source only."
      >
        <RowsCard>
          {FAKE_INSTALL_SOURCES.map(({ label, blurb, mediaSource }) => (
            <ToolRow
              key={label}
              leading={<IconWell icon={Flag} busy={running === `register: ${label}`} />}
              title={label}
              blurb={blurb}
              disabled={disabled}
              onPress={() => run(`register: ${label}`, () => fireRegister(mediaSource))}
            />
          ))}
        </RowsCard>
      </Section>
      <Section label="Deeplink" hint={`Sample deal: AirPods Pro 2 (${SAMPLE_DEAL.asin})`}>
        <Card>
          <CardHead
            leading={<IconWell icon={LinkIcon} />}
            title="Preview deeplink"
            line="Calls /deeplink/generate and shows the tracking tag."
          />
          <ToolButton
            label="Preview generate"
            accessibilityLabel="Preview deeplink"
            busyLabel={running === PREVIEW && 'Generating…'}
            disabled={disabled}
            onPress={() => run(PREVIEW, previewDeeplink)}
          />
        </Card>
        <Card>
          <CardHead
            leading={<IconWell icon={ExternalLink} />}
            title="Open Amazon"
            line="Full openDealDeepLink path — same as a real user tap."
          />
          <ToolButton
            label="Open real flow"
            accessibilityLabel="Open Amazon"
            icon={ExternalLink}
            busyLabel={running === OPEN && 'Opening…'}
            disabled={disabled}
            onPress={() => run(OPEN, openAmazon)}
          />
        </Card>
      </Section>
      <Section label={`Recent calls (${log.entries.length})`}>
        {log.entries.length === 0 ? (
          <EmptyState message="Nothing yet. Register a source or preview a deeplink." />
        ) : (
          <RowsCard>
            {log.entries.map(({ id, action, time, result, link }) => (
              <LogRow
                key={id}
                title={action}
                time={time}
                result={result}
                copied={copiedId === String(id)}
                onCopy={link ? () => copy(link, String(id)) : undefined}
              >
                {!!link && <AppText style={look.note}>Tap to copy URL</AppText>}
              </LogRow>
            ))}
          </RowsCard>
        )}
      </Section>
    </ToolPage>
  );
}
