import { useRouter } from 'expo-router';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, LinkIcon } from '@/components/design-system/icons';
import { buildSampleDeal, classifyDeal, TEST_RETAILERS, type TestRetailer } from '@/lib/admin/retailerBench';
import { openDealDeepLink } from '@/lib/deeplinking/openDealDeepLink';
import { platformName } from '@/lib/platform/device';

import { CollectionAdLink } from './links/CollectionAdLink';
import { RetailerCard } from './links/RetailerCard';
import { RouteFinder } from './links/RouteFinder';
import { LogRow } from './parts/LogRow';
import { look } from './parts/look';
import {
  Chip,
  EmptyState,
  PlatformChip,
  RowsCard,
  Section,
  StatusCard,
  ToolPage,
  WarningCard,
} from './parts/page';
import { IconWell, ToolRow } from './parts/rows';
import { useCopyMark } from './parts/useCopyMark';
import { failureResult, isFailure, useToolLog } from './parts/useToolLog';

const INTERNAL_SCREENS = [
  { label: 'Walmart catalog', route: '/walmart' },
  { label: 'Best Buy catalog', route: '/bestbuy' },
] as const;

/** Opens a product at each retailer as a shopper's tap would, and shows what the link services make of it. */
export function DeeplinkTestScreen() {
  const router = useRouter();
  const { copiedId, copy } = useCopyMark(1400);
  const { entries, append } = useToolLog<
    ReturnType<typeof classifyDeal> & { label: string; result: string }
  >();
  const failures = entries.filter(({ result }) => isFailure(result)).length;

  async function fireDeeplink(retailer: TestRetailer, link: string) {
    const deal = buildSampleDeal(retailer, link);
    const facts = classifyDeal(deal, platformName);
    const result = await openDealDeepLink(deal).then((place) => `opened in ${place}`, failureResult);
    append({ ...facts, label: retailer.label, result });
  }

  return (
    <ToolPage>
      <StatusCard
        status="Ready to open"
        corner={<PlatformChip />}
        title="Deeplink Test"
        line={`${TEST_RETAILERS.length} retailers · opens app if installed, else browser`}
      >
        {entries.length > 0 && (
          <>
            <Chip label={`${entries.length - failures} opened`} tone="green" />
            {failures > 0 && <Chip label={`${failures} failed`} tone="red" />}
          </>
        )}
      </StatusCard>
      <WarningCard
        title="Simulator note"
        text="Install the retailer app to verify it opens. Simulators fall back to the browser."
      />
      <Section
        label="Walmart collection ad URL"
        hint="Paste a Walmart Creator collection destination to generate the Korvanta URL for Meta ads."
      >
        <CollectionAdLink />
      </Section>
      <Section label="Retailers" hint="Paste a product URL, then open through the real deeplink flow.">
        {TEST_RETAILERS.map((retailer) => (
          <RetailerCard
            key={retailer.key}
            retailer={retailer}
            onOpen={(link) => fireDeeplink(retailer, link)}
          />
        ))}
      </Section>
      <Section label="Internal screens" hint="Catalog screens normally reached only via deep link.">
        <RowsCard>
          {INTERNAL_SCREENS.map(({ label, route }) => (
            <ToolRow
              key={route}
              leading={<IconWell icon={LinkIcon} />}
              title={label}
              trailing={<ChevronRight size={18} color={greys.muted} />}
              onPress={() => router.push(route)}
            />
          ))}
        </RowsCard>
      </Section>
      <Section label={`Recent opens (${entries.length})`}>
        {entries.length === 0 ? (
          <EmptyState message="Nothing yet. Open a retailer above." />
        ) : (
          <RowsCard>
            {entries.map(({ id, label, time, retailer, productId, appLink, result }) => (
              <LogRow
                key={id}
                title={label}
                time={time}
                result={result}
                copied={copiedId === String(id)}
                onCopy={() => copy(appLink, String(id))}
              >
                <AppText style={look.note}>{`${retailer} · id=${productId}`}</AppText>
                <AppText numberOfLines={1} style={look.code}>
                  {appLink}
                </AppText>
              </LogRow>
            ))}
          </RowsCard>
        )}
      </Section>
      <Section label="Incoming links" hint="Find the screen that a link from outside leads to.">
        <RouteFinder />
      </Section>
    </ToolPage>
  );
}
