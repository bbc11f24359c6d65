import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { ExternalLink } from '@/components/design-system/icons';
import type { TestRetailer } from '@/lib/admin/retailerBench';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { openUrl } from '@/lib/platform/openUrl';

import { LinkField } from './LinkField';
import { ChipButton } from '../parts/ChipButton';
import { look } from '../parts/look';
import { Card, CardHead } from '../parts/page';
import { ToolButton } from '../parts/ToolButton';

function Logo({ retailer: { logo, label } }: { retailer: TestRetailer }) {
  const [hasFailed, setHasFailed] = useState(false);
  if (logo && !hasFailed)
    return (
      <CachedImage
        source={logo}
        contentFit="contain"
        onError={() => setHasFailed(true)}
        style={styles.logo}
      />
    );
  return (
    <View style={[styles.logo, styles.letter]}>
      <AppText style={look.title}>{label.charAt(0)}</AppText>
    </View>
  );
}

interface Props {
  retailer: TestRetailer;
  onOpen: (link: string) => Promise<void>;
}

export function RetailerCard({ retailer, onOpen }: Props) {
  const { label, sampleLink } = retailer;
  const [link, setLink] = useState(sampleLink);
  const [isOpening, setIsOpening] = useState(false);

  async function open() {
    setIsOpening(true);
    await onOpen(link || sampleLink);
    setIsOpening(false);
  }

  const openStore = () =>
    openUrl(retailer.storePage).catch((error) =>
      logger.warn({ context: LOG_CONTEXTS.UI }, 'The store did not open:', error),
    );

  return (
    <Card>
      <CardHead leading={<Logo retailer={retailer} />} title={label} line={retailer.domain}>
        <ChipButton
          label="▶︎ Play"
          accessibilityLabel={`${label} on Google Play`}
          tone="grey"
          onPress={openStore}
        />
      </CardHead>
      <LinkField
        accessibilityLabel={`Product URL at ${label}`}
        placeholder="Product URL"
        editable={!isOpening}
        value={link}
        onChangeText={setLink}
      />
      <ToolButton
        label={`Open ${label.split(' ')[0]}`}
        accessibilityLabel={`Open ${label}`}
        icon={ExternalLink}
        busyLabel={isOpening && 'Opening…'}
        onPress={open}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  logo: { width: 36, height: 36, borderRadius: 10 },
  letter: { alignItems: 'center', justifyContent: 'center', backgroundColor: greys.fill },
});
